export const subject: Readonly<Record<string, string>> = {
  返回: "Back",
};
