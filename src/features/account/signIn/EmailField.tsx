import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { TextField } from "../../../ui/primitives/TextField";
import { emailPattern, maxEmailLength } from "./emailAddress";

type EmailFieldProps = { value: string; onChange: (value: string) => void; label?: string; autoFocus?: boolean };

export function EmailField({ label, ...field }: EmailFieldProps) {
  const choose = useTextChoice();
  return (
    <TextField
      label={label ?? choose("邮箱", "Email")}
      type="email"
      autoComplete="email"
      required
      // Browsers alone take an address without a dot.
      pattern={emailPattern.source}
      // What browsers add when they ask for another format.
      title={choose("例如 name@example.com", "For example, name@example.com")}
      maxLength={maxEmailLength}
      {...field}
    />
  );
}
