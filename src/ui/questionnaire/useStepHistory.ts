import { useEffect, useEffectEvent, useRef } from "react";
import { type NavigationType, useLocation, useNavigate, useNavigationType } from "react-router";
import { integer, list } from "../../domain/base/schema";

/** The places of the steps that have an entry in the browser's history, up to the entry they are read from. */
const readTrail = list(integer(0), 1000, 1);

/**
 * Lets the browser's back button lead through the steps of a page that keeps its address. `place` tells the steps apart and
 * grows along the way. `goTo` is asked for the step of another place only while `isFree`.
 */
export function useStepHistory(place: number, isFree: boolean, goTo: (place: number) => void) {
  const navigate = useNavigate();
  const { key, state } = useLocation();
  const move: `${NavigationType}` = useNavigationType();
  const isTraversal = move === "POP";
  const trail = readTrail(state?.steps) ?? [];
  /** The place that the history was last brought in line with. */
  const known = useRef<number>(undefined);
  /** The entry that gives way to another, which takes a moment. */
  const left = useRef<string>(undefined);
  /** The entry whose step was asked for, maybe in vain. */
  const asked = useRef<string>(undefined);
  const isEnding = useRef(false);

  const follow = (here: number | undefined) => {
    const behind = isEnding.current ? -1 : trail.lastIndexOf(place);
    if (behind >= 0) {
      void navigate(behind - trail.length + 1);
      return;
    }
    const isFurther = here !== undefined && place > here && !isEnding.current;
    isEnding.current = false;
    const steps = [...(isFurther ? trail : trail.slice(0, -1)), place];
    void navigate(".", { replace: !isFurther, state: { ...state, steps } });
  };
  const agree = useEffectEvent((entry: string, step: number, mayAsk: boolean) => {
    if (left.current === entry) return;
    left.current = undefined;
    const here = trail.at(-1);
    const isStepMoved = known.current !== step;
    known.current = step;
    if (here === step) {
      asked.current = undefined;
    } else if (here === undefined || isStepMoved || !isTraversal || isEnding.current) {
      left.current = entry;
      follow(here);
    } else if (mayAsk && asked.current !== entry) {
      asked.current = entry;
      goTo(here);
    }
  });
  useEffect(() => agree(key, place, isFree), [key, place, isFree]);

  return {
    /** Before the page gives way to another: whoever goes back from there has no use for the steps. */
    end: () => {
      if (trail.length < 2) return;
      isEnding.current = true;
      left.current = key;
      void navigate(1 - trail.length);
    },
  };
}
