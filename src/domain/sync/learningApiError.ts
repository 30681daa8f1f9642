const texts = {
  identity: "登录状态已变化，请回到原学习者账号。",
  source: "课程来源与云学习配置不一致，请刷新课程或联系维护者。",
  conflict: "另一设备或课程版本已更新。待同步内容已保留，请读取云端进度后比较。",
  unavailable: "云学习尚未启用、课程不可用或前置课未完成；待同步内容已保留。",
  invalid: "云端未接受这次操作。请保留副本并比较最新进度。",
  limit: "学习服务达到容量限制，请保留请求稍后重试或联系维护者。",
  unconfirmed: "提交结果未确认，待同步记录已保留。重试会沿用原请求。",
};

/** Why the learner backend confirms nothing about a lesson in the cloud. */
export class LearningApiError extends Error {
  override readonly name = "LearningApiError";

  constructor(readonly kind: keyof typeof texts) {
    super(texts[kind]);
  }
}
