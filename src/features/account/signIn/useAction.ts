import { useRef, useState } from "react";
import { SignInError } from "../../../cloud/learner/signInService";

/** What a form is doing, and how the last try went. */
export function useAction(initialStatus = "") {
  const isRunning = useRef(false);
  const [{ busy, error, status }, setState] = useState({ busy: false, error: "", status: initialStatus });

  /** One at a time. The task may give a line on what it has done; the message of its failure is for the learner. */
  async function run(task: () => Promise<string | void>): Promise<void> {
    if (isRunning.current) return;
    isRunning.current = true;
    setState({ busy: true, error: "", status: "" });
    try {
      const done = await task();
      setState({ busy: false, error: "", status: done ?? "" });
    } catch (failure) {
      setState({ busy: false, error: messageOf(failure), status: "" });
    } finally {
      isRunning.current = false;
    }
  }

  const refuse = (message: string) => setState({ busy: false, error: message, status: "" });
  return { busy, error, status, run, refuse, forget: () => refuse("") };
}

export type FormAction = ReturnType<typeof useAction>;

/** Neither the service nor the browser speaks to learners. */
function messageOf(failure: unknown): string {
  const isSentence = failure instanceof Error && !(failure instanceof SignInError || failure instanceof DOMException);
  return (isSentence && failure.message) || "操作失败，请检查网络后重试。";
}
