import { OriginLink } from "../../ui/navigation/OriginLink";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** The learning streak, which leads to its calendar. */
export function ProtectedStreakBadge({ fallback }: { fallback: number }) {
  const translate = useInterfaceText();
  return (
    <OriginLink to="/study-calendar" aria-label={translate("学习连胜 {0} 天", fallback)}>
      <strong>{fallback}</strong> {translate("连胜")}
    </OriginLink>
  );
}
