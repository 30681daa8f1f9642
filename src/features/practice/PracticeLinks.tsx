import { OriginLink } from "../../ui/navigation/OriginLink";
import { useInterfaceText } from "../../ui/text/interfaceText";
import "./PracticeLinks.css";

type PracticeLinksProps = { links: readonly { readonly to: string; readonly label: string }[] };

/** Ways from one practice page to the others: a line that phones scroll sideways. */
export function PracticeLinks({ links }: PracticeLinksProps) {
  const translate = useInterfaceText();
  return (
    <nav className="practice-links" aria-label={translate("练习页面")}>
      {links.map(({ to, label }) => (
        <OriginLink key={to} to={to}>
          {label}
        </OriginLink>
      ))}
    </nav>
  );
}
