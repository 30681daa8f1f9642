import { englishOfCourse } from "../englishOfCourse";

export default englishOfCourse("ai-trader-app-supplement");
