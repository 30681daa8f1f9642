import { useCallback, useEffect, useRef, useState } from "react";
import { type BlockerFunction, useBlocker } from "react-router";
import type { LessonStudy } from "./lessonStudy";

export interface Leaving {
  /** The learner is asked whether to leave. */
  readonly isAsked: boolean;
  readonly message: string;
  readonly ask: () => void;
  readonly stay: () => void;
  /**
   * To be called before a save, gives what leaves the lesson after it. If the learner has asked for another page meanwhile,
   * that shows the message instead.
   */
  readonly prepare: (message: string) => () => void;
  readonly saveAndLeave: () => Promise<void>;
}

/** Copied choices can be taken back from these pages, so nothing is lost on the way there. */
const copyPages = /^\/learning\/(?:selection-copies|pending-time|time-archive)\/?$/;

/** Holds the learner back until the record has everything, whichever way out they take. */
export function useLeaving(study: LessonStudy, goBack: () => void): Leaving {
  const requests = useRef(0);
  const isConfirmed = useRef(false);
  const [isRequested, setRequested] = useState(false);
  const [message, setMessage] = useState("");

  const holdsBack = useCallback<BlockerFunction>(
    ({ currentLocation, nextLocation }) => {
      const { pathname, search } = nextLocation;
      if (copyPages.test(pathname) && study.placeRecord.isCopied(study.get().place)) return false;
      const leadsElsewhere = pathname !== currentLocation.pathname || search !== currentLocation.search;
      const isHeld = leadsElsewhere && !isConfirmed.current && !study.canLeave;
      if (isHeld) requests.current += 1;
      return isHeld;
    },
    [study],
  );
  const blocker = useBlocker(holdsBack);

  useEffect(() => {
    const warn = (event: BeforeUnloadEvent) => {
      // Within the application, an answer gets into the record also after the lesson was left.
      if (!study.canLeave || study.get().task === "checking") event.preventDefault();
    };
    window.addEventListener("beforeunload", warn);
    return () => window.removeEventListener("beforeunload", warn);
  }, [study]);

  const leave = () => {
    isConfirmed.current = true;
    setRequested(false);
    if (blocker.state === "blocked") blocker.proceed();
    else goBack();
  };
  const prepare = (changed: string) => {
    const request = requests.current;
    setMessage("");
    return () => (requests.current === request ? leave() : setMessage(changed));
  };
  return {
    isAsked: isRequested || blocker.state === "blocked",
    message,
    prepare,
    ask: () => setRequested(true),
    stay: () => {
      if (study.get().task === "saving") return;
      if (blocker.state === "blocked") blocker.reset();
      setMessage("");
      setRequested(false);
    },
    async saveAndLeave() {
      const leaveAfterwards = prepare("离开请求已变化，学习进度已保存。请重新确认离开，或继续学习。");
      if (await study.finishSaving()) leaveAfterwards();
    },
  };
}
