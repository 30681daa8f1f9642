import { englishOfCourse } from "../englishOfCourse";

export default englishOfCourse("options-micro-contract-rights");
