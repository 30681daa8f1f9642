import { englishOfCourse } from "../englishOfCourse";

export default englishOfCourse("ai-trader-28");
