import type { Registration } from "./useRegistration";

/** Title and button of each step, in Chinese and English. */
export const authFormModes = {
  login: { title: ["登录", "Sign in"], action: ["登录", "Sign in"] },
  register: { title: ["创建账号", "Create account"], action: ["创建账号", "Create account"] },
  verify: { title: ["验证邮箱", "Verify email"], action: ["验证并登录", "Verify and sign in"] },
  reset: { title: ["找回密码", "Reset password"], action: ["发送验证码", "Send verification code"] },
  otp: { title: ["验证邮箱", "Verify email"], action: ["验证验证码", "Verify code"] },
} as const;

export type AuthMode = Exclude<keyof typeof authFormModes, "otp">;

export interface AuthViewProps {
  readonly registration: Registration;
  /** Goes on with another form, which may begin with a line on what has been done. */
  readonly open: (mode: AuthMode, status?: string) => void;
}
