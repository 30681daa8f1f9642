import { englishOfCourse } from "../englishOfCourse";

export default englishOfCourse("options-micro-payoff-moneyness");
