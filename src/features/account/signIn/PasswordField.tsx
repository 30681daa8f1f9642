/*
 * Shows a password input that can be made readable, and checks passwords that learners make up.
 * The two halves meet in the forms: they refuse a password with a text from the check and pass the
 * same text back to the field as blame.
 */
import { useState } from "react";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Button } from "../../../ui/primitives/Button";
import { TextField } from "../../../ui/primitives/TextField";
import { useInterfaceText } from "../../../ui/text/interfaceText";

/**
 * The number also stands in the help and in passwordTooShort, so all three must change together.
 */
const minLength = 12;

type PasswordFieldProps = {
  value: string;
  onChange: (value: string) => void;
  /**
   * Affects only the hint and what the browser offers to fill in. The length is enforced by
   * newPasswordProblem, which the form must call.
   */
  isNew?: boolean;
  label?: string;
  help?: string;
  autoFocus?: boolean;
  /** What is wrong with it. */
  blame?: string | undefined;
};

export function PasswordField({
  value,
  onChange,
  isNew = false,
  label,
  help,
  autoFocus = false,
  blame,
}: PasswordFieldProps) {
  const choose = useTextChoice();
  const translate = useInterfaceText();
  const [isShown, setShown] = useState(false);
  return (
    <TextField
      label={label ?? choose("密码", "Password")}
      type={isShown ? "text" : "password"}
      autoComplete={isNew ? "new-password" : "current-password"}
      required
      autoFocus={autoFocus}
      value={value}
      onChange={onChange}
      error={blame && translate(blame)}
      help={help ?? (isNew && choose("至少 12 位字符", "At least 12 characters"))}
      after={
        <Button variant="text" onClick={() => setShown(!isShown)}>
          {isShown ? choose("隐藏密码", "Hide password") : choose("显示密码", "Show password")}
        </Button>
      }
    />
  );
}

export const passwordTooShort = "密码至少需要 12 位。";
export const passwordsDiffer = "两次输入的新密码不一致。";

/** What is wrong with a password that a learner has just made up. */
export function newPasswordProblem(password: string, confirmation = password): string | undefined {
  // Eleven characters fail and twelve pass, counted as JavaScript does, so many emoji count as
  // two. Without a confirmation the password is compared with itself, and only the length matters.
  if (password.length < minLength) return passwordTooShort;
  return password === confirmation ? undefined : passwordsDiffer;
}
