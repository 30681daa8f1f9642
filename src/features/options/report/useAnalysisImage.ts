import { useState } from "react";
import { useTask } from "../../../ui/task/useTask";
import { type AnalysisImage, prepareAnalysisImage } from "./prepareAnalysisImage";

/** The screenshot that the learner has chosen for a report. It stays on the device until they send it. */
export function useAnalysisImage() {
  const [image, setImage] = useState<AnalysisImage>();
  const task = useTask("无法读取图片，请选择有效的图表截图。");
  const choose = (file: File) => {
    setImage(undefined);
    void task.run(async (signal) => {
      const prepared = await prepareAnalysisImage(file);
      if (!signal.aborted) setImage(prepared);
    });
  };
  return { image, task, choose, remove: () => setImage(undefined) };
}
