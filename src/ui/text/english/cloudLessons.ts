export const subject: Readonly<Record<string, string>> = {
  "云学习尚未启用、课程不可用或前置课未完成；待同步内容已保留。":
    "Cloud lessons aren't switched on, this course isn't available, or an earlier lesson isn't done yet. Your pending records are kept.",
  "云端未接受这次操作。请保留副本并比较最新进度。":
    "The cloud didn't accept this action. Keep a copy and compare it with the latest progress.",
  "云端步骤与当前课程不一致，请刷新课程。":
    "The steps in the cloud don't match this lesson. Please refresh the courses.",
  "另一设备或课程版本已更新。待同步内容已保留，请读取云端进度后比较。":
    "Another device has moved on, or the course has a new version. Your pending records are kept; load the cloud progress and compare.",
  "学习服务达到容量限制，请保留请求稍后重试或联系维护者。":
    "The learning service has reached its limit. Your request is kept; try again later or contact support.",
  "学习请求未能安全保存或读取。原记录已保留，请重试或导出副本。":
    "This couldn't be saved or read safely. The record is unchanged; please try again or export a copy.",
  "提交结果未确认，待同步记录已保留。重试会沿用原请求。":
    "The cloud hasn't confirmed this yet. Your pending records are kept, and trying again won't count anything twice.",
  "登录状态已变化，请回到原学习者账号。":
    "You're signed in differently now. Please go back to the account you started with.",
  "课程来源与云学习配置不一致，请刷新课程或联系维护者。":
    "This course comes from another source than cloud lessons expect. Please refresh the courses or contact support.",
};
