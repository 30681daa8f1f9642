import { englishOfCourse } from "../englishOfCourse";

export default englishOfCourse("options-education-28");
