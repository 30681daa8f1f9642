import { useTextChoice } from "../device/settingsPreferences";
import { BackLink } from "../navigation/BackLink";

export function PageBackLink({ to }: { to: string }) {
  const choose = useTextChoice();
  return (
    <BackLink fallback={to} className="back-link">
      {choose("返回", "Back")}
    </BackLink>
  );
}
