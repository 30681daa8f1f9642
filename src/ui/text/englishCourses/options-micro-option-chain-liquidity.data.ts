import { englishOfCourse } from "../englishOfCourse";

export default englishOfCourse("options-micro-option-chain-liquidity");
