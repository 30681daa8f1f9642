import type { WrittenOptionsDay } from "../../domain/course/optionsCourse";
import { week1 } from "./week1";
import { week2 } from "./week2";
import { week3 } from "./week3";
import { week4 } from "./week4";

export const optionsCourseDays: readonly WrittenOptionsDay[] = [...week1, ...week2, ...week3, ...week4];
