import { englishOfCourse } from "../englishOfCourse";

export default englishOfCourse("options-micro-iv-event-risk");
