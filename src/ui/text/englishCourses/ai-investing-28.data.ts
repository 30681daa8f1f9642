import { englishOfCourse } from "../englishOfCourse";

export default englishOfCourse("ai-investing-28");
