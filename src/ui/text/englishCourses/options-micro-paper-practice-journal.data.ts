import { englishOfCourse } from "../englishOfCourse";

export default englishOfCourse("options-micro-paper-practice-journal");
