import { OriginLink } from "../../ui/navigation/OriginLink";
import { useInterfaceText } from "../../ui/text/interfaceText";
import "./PracticeLinks.css";

type PracticeLinksProps = {
  /** Where they lead. */
  label?: string;
  links: readonly { readonly to: string; readonly label: string }[];
};

/** Ways from one practice page to the others: a line that phones scroll sideways. */
export function PracticeLinks({ label, links }: PracticeLinksProps) {
  const translate = useInterfaceText();
  return (
    <nav className="practice-links" aria-label={label ?? translate("练习页面")}>
      {links.map((link) => (
        <OriginLink key={link.to} to={link.to}>
          {link.label}
        </OriginLink>
      ))}
    </nav>
  );
}
