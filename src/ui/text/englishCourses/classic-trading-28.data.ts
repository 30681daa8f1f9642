import { englishOfCourse } from "../englishOfCourse";

export default englishOfCourse("classic-trading-28");
