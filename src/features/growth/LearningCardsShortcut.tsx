import { IconButton } from "../../ui/primitives/IconButton";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** The way to the learning cards, and from there back to the course. */
export function LearningCardsShortcut({ courseId }: { courseId?: string }) {
  const translate = useInterfaceText();
  const query = new URLSearchParams({ from: "learn", ...(courseId !== undefined && { course: courseId }) });
  return (
    <IconButton
      label={translate("学习卡片")}
      icon={{ sign: <TwoCards /> }}
      to={`/learning-cards?${query.toString()}`}
    />
  );
}

function TwoCards() {
  return (
    <svg viewBox="-14 -14 28 28" width={28} fill="none" stroke="currentColor" strokeLinecap="round" aria-hidden="true">
      <g transform="skewX(-15)">
        <rect x={-4.8} y={-7.4} width={15.2} height={12} rx={2.6} strokeWidth={1.4} />
        <path
          d="M-6.1-3.5h-.3a2.6 2.6 0 0 0-2.6 2.6v6.8a2.6 2.6 0 0 0 2.6 2.6h10a2.6 2.6 0 0 0 2.5-2"
          strokeWidth={2}
        />
      </g>
    </svg>
  );
}
