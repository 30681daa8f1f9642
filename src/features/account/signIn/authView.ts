import type { ReactNode } from "react";
import type { Registration } from "./useRegistration";

export type AuthMode = "login" | "register" | "verify" | "reset";

/** Whatever else goes wrong. */
export const requestFailed = "操作失败，请检查网络后重试。";

export interface AuthViewProps {
  readonly registration: Registration;
  /** Says that a mail's link didn't work, if one led here. */
  readonly notice: ReactNode;
  /** Goes on with another form, which may begin with a line on what has been done. */
  readonly open: (mode: AuthMode, status?: string) => void;
}
