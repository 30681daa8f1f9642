import { useEffect, useState } from "react";

export type Camera = ReturnType<typeof useCamera>;

/** The camera that faces the learner. It is switched off with the preview, and with the page. */
export function useCamera() {
  const [stream, setStream] = useState<MediaStream>();
  useEffect(() => () => switchOff(stream), [stream]);
  return {
    stream,
    open: async (signal: AbortSignal): Promise<void> => {
      // Missing on pages without a secure connection.
      const devices = navigator.mediaDevices as MediaDevices | undefined;
      if (!devices) throw new Error("当前浏览器无法打开相机，可选择上传图片。");
      const opened = await devices.getUserMedia({ video: { facingMode: "user" } });
      if (signal.aborted) switchOff(opened);
      else setStream(opened);
    },
    close: () => setStream(undefined),
  };
}

function switchOff(stream: MediaStream | undefined): void {
  for (const track of stream?.getTracks() ?? []) track.stop();
}
