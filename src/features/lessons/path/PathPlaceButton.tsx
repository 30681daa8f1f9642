import { useEffect, useState } from "react";
import type { PathNode } from "../../../domain/growth/coursePath";
import { Icon } from "../../../ui/icons/Icon";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import "./PathPlaceButton.css";

type Direction = "up" | "down";

/** Leads to the learner's place on a long path, while that is out of sight. */
export function PathPlaceButton({ node }: { node: PathNode }) {
  const translate = useInterfaceText();
  const [direction, setDirection] = useState<Direction>();

  useEffect(() => {
    const button = buttonOf(node)!;
    const watch = new IntersectionObserver(([entry]) => {
      // Days out of sight aren't laid out, but stand in their places.
      const isAbove = button.closest("section")!.getBoundingClientRect().top < 0;
      setDirection(entry!.isIntersecting ? undefined : isAbove ? "up" : "down");
    });
    watch.observe(button);
    return () => watch.disconnect();
  }, [node]);

  if (!direction) return null;
  return (
    <div className="path-place">
      <button
        type="button"
        onClick={() => {
          buttonOf(node)?.scrollIntoView({ block: "center" });
          buttonOf(node)?.focus({ preventScroll: true });
        }}
      >
        {translate("回到当前进度")}
        <Icon name="arrow" size={18} data-direction={direction} />
      </button>
    </div>
  );
}

function buttonOf({ id }: PathNode): HTMLElement | null {
  return document.querySelector(`[data-node="${CSS.escape(id)}"]`);
}
