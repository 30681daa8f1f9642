export const subject: Readonly<Record<string, string>> = {
  "两次输入的新密码不一致。": "The two new passwords don't match.",
  "会话恢复失败，请重试。": "Your session couldn't be restored. Please try again.",
  "你的问卷答案和学习计划仍保存在本机。": "Your questionnaire and study plan are still saved on this device.",
  关闭: "Close",
  关闭账号操作提示: "Close the account message",
  "学习者会话恢复超时，请检查连接后重试；本机资料保持。":
    "Restoring your session is taking too long. Check your connection and try again. Nothing on this device has changed.",
  "学习者会话暂时无法恢复，请检查网络；原有本机资料未删除。":
    "Your session can't be restored right now. Check your connection. Nothing on this device was deleted.",
  "学习者登录回调地址未正确配置。": "This site isn't set up for sign-in links.",
  "学习者登录链接无法恢复，请重新发送；本机资料保持。":
    "This sign-in link couldn't be used. Request a new one. Nothing on this device has changed.",
  "学习者认证服务未配置。": "Sign-in isn't set up here.",
  "学习者身份已改变，未向其他账号提交资料。": "Another account is signed in now, so nothing was sent.",
  "密码已更新，暂时无法关闭找回密码会话，请重试。":
    "Your password was changed, but the recovery session couldn't be closed. Please try again.",
  "密码已更新，请使用新密码登录。": "Your password was changed. Sign in with the new one.",
  "密码未更新，请核对新密码或稍后重试。": "Your password wasn't changed. Check the new one, or try again later.",
  "密码未更新，请检查新密码或重新获取验证码。":
    "Your password wasn't changed. Check the new one, or request another code.",
  "密码至少需要 12 位。": "A password needs at least 12 characters.",
  "尚未打开问卷，请重试。账号学习记录已保留。":
    "The questionnaire hasn't opened yet. Please try again. Your learning records are kept.",
  "尝试次数过多，请稍后重试。": "Too many attempts. Please try again later.",
  "已请求重发。若未收到邮件，可以检查垃圾邮件或改用密码登录。":
    "Resend requested. If no email arrives, check spam or sign in with your password.",
  "操作失败，请检查网络后重试。": "That didn't work. Check your connection and try again.",
  "无法创建账号。请尝试登录，或通过「忘记密码？」找回密码。":
    "Unable to create an account. Try signing in or use “Forgot password?” to reset your password.",
  "暂时无法发送，请稍后重试。": "The email can't be sent right now. Please try again later.",
  "暂时无法重发，请稍后再试。": "The code can't be sent again right now. Please try again later.",
  "暂时无法验证，请检查网络后重试。": "The code can't be checked right now. Check your connection and try again.",
  "本次运行的登录链接已达上限，请重新打开 App。": "Too many sign-in links were opened. Please restart the app.",
  "正在打开学习首页…": "Opening your learning home…",
  "正在读取注册记录…": "Loading your registration…",
  "注册未完成，请核对邮箱和密码，或稍后重试。":
    "Your account wasn't created. Check your email and password, or try again later.",
  "注册邮箱确认回调须配置为体验站的 HTTPS 账号页面。":
    "The page for sign-up links must be the HTTPS account page of the web application.",
  "登录失败，请检查邮箱和密码。": "Sign-in failed. Check your email and password.",
  "登录已失效，请重新登录。这台设备上的学习记录都还在。":
    "You've been signed out. Sign in again: what you learned is still on this device.",
  "登录状态无法保存，请检查设备存储后重试。":
    "Your sign-in couldn't be kept. Check this device's storage and try again.",
  "登录链接无效，请重新发送。": "This sign-in link isn't valid. Request a new one.",
  "若 {0} 可用于找回密码，请查收邮件并输入 8 位验证码。":
    "If {0} can be used to reset a password, enter the 8-digit code from the email.",
  "若邮箱可用于找回密码，请查收最新邮件。":
    "If this address can be used to reset a password, check for the latest email.",
  "请回到完成问卷并注册的设备，用注册时的邮箱和密码登录。":
    "Go back to the device where you answered the questionnaire and signed up, and sign in there with the same email and password.",
  "请输入邮件中的 8 位验证码。": "Enter the 8-digit code from the email.",
  请返回注册设备: "Return to the device you signed up on",
  "账号还没有学习计划时，会保存刚完成的问卷和学习计划。":
    "If the account has no study plan yet, your questionnaire and study plan are saved in it.",
  "这封邮件的链接已失效或已使用。当前账号已登录，可以继续学习。":
    "The link in this email has expired or was already used. You are signed in and can go on learning.",
  "重新发送（{0} 秒）": "Resend ({0}s)",
  "问卷答案和学习计划仍保存在原设备。若登录时提示邮箱未验证，可在原设备重发验证邮件。":
    "Your answers and study plan are still saved there. If sign-in says that your email isn't verified, send the verification email again from that device.",
  "验证码不正确或已过期，请重新输入或重发。": "The code is wrong or has expired. Enter it again or request a new one.",
  "验证码无效或已过期，请重新获取。": "The code is wrong or has expired. Request a new one.",
};
