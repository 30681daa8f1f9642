export const subject: Readonly<Record<string, string>> = {
  "Strivana 学习者": "Strivana learner",
  专注璐墨: "Lumo concentrating",
  "个人资料回执无效，固定请求保留供核对。":
    "The receipt for your profile is invalid. The request is kept so that it can be checked.",
  "个人资料格式无效。": "The profile has an invalid form.",
  "临时文件清理回执无效。": "The receipt for clearing temporary files is invalid.",
  "云端学习偏好格式无效，原资料未覆盖。":
    "The study preferences in the cloud have an invalid form. Yours were not overwritten.",
  "云端资料归属或版本无效，未覆盖本机记录。":
    "The profile in the cloud has a wrong owner or version. The record on this device was not overwritten.",
  "删除状态与数据清单不一致，尚未确认清除成功。":
    "The deletion status doesn't match the list of your data. It isn't confirmed yet that everything was erased.",
  "另一设备已更新资料，当前修改保留；请重新读取并确认后保存。":
    "Another device has changed your profile. Your changes are kept here; load the profile again and confirm before you save.",
  图表: "Chart",
  姓名首字母: "Initials",
  "学习空间归属或本机代次无效，原记录保留。":
    "The learning space has a wrong owner, or this device a wrong version of it. Your records are kept.",
  "学习者资料归属或格式无效，未覆盖本机资料。":
    "The learner profile has a wrong owner or form. The profile on this device was not overwritten.",
  "导出分页归属或顺序无效，未提供部分文件。":
    "A page of the export has a wrong owner or order, so no partial file was offered.",
  "导出容量或请求次数达到安全上限，请稍后重试；较大账号需完整运维导出。":
    "The limit for exports or requests has been reached. Try again later, or ask support for a full export of a large account.",
  "导出清单的归属、请求或有效期无效。": "The export list has a wrong owner, request or expiry date.",
  "导出清理尚未确认，请重试核对。": "It isn't confirmed yet that the export was cleared. Please try again.",
  "当前会话没有操作此资料的权限，请重新登录。": "Your session may not change this profile. Please sign in again.",
  "当前学习者会话无权操作这些数据，请重新登录。": "Your session may not change this data. Please sign in again.",
  微笑璐墨: "Lumo smiling",
  思考: "Thinking",
  思考璐墨: "Lumo thinking",
  成长: "Growth",
  "损坏操作的停止凭据无效。": "The record that stopped a damaged request is invalid.",
  探索: "Exploring",
  "数据操作与确认时的空间状态不符。": "The data request doesn't match the learning space it was confirmed for.",
  "数据操作包含无法识别的字段，原文保留。": "The data request has unknown fields. Its text is kept.",
  "数据操作状态包含无法识别的字段。": "The state of the data request has unknown fields.",
  "数据操作阶段与回执不一致。": "The step of the data request doesn't match its receipt.",
  "数据清理尚无有效回执，不能按已完成处理。":
    "There is no valid receipt for the data request yet, so it can't count as done.",
  "无法读取账号资料。": "Your profile couldn't be loaded.",
  "服务端未返回有效学习者资料。": "The server did not return a valid learner profile.",
  欢呼璐墨: "Lumo cheering",
  "此账号的云端学习数据已删除，同步已停止。可导出本机记录，或明确开始新的学习空间。":
    "The cloud learning data of this account was deleted, and syncing has stopped. You can export the records on this device, or start a new learning space.",
  目标: "Goal",
  "课程项目地址无效。": "The address of the course project is invalid.",
  "账号头像格式无效，原资料已保留。": "The account picture has an invalid form. Your profile was kept.",
  "账号已开始新的学习空间；此设备的旧记录保留，尚未发送。请核对后重建本机学习空间。":
    "This account has started a new learning space. The old records on this device are kept and weren't sent. Check them, then rebuild the learning space here.",
  "账号数据在预览后已变化，本次未删除，请重新核对。":
    "Your account data has changed since the preview, so nothing was deleted. Please check again.",
  "账号数据操作修订无效，请重新核对。": "The revision of this account data request is invalid. Please check it again.",
  "账号数据操作回执无效，固定请求保留。": "The receipt for this account data request is invalid. The request is kept.",
  "账号数据操作回执无效，固定请求保留供核对。":
    "The receipt for this account data request is invalid. The request is kept so that it can be checked.",
  "账号数据操作尚待核对，学习同步与资料写入已暂停。请到账号数据管理继续同一次操作；原记录可先导出。":
    "A request for your account data isn't finished, so syncing and saving are paused. Go on with it under account data. You can export your records first.",
  "账号数据操作记录数量无效。": "The number of account data requests is invalid.",
  "账号数据操作记录无效，原文保留，请先导出核对。":
    "The record of your account data request is invalid. Its text is kept; export it first and check it.",
  "账号数据服务暂不可用，原记录与固定请求保留。请核对服务配置后重试。":
    "The account data service isn't available right now. Your records and the request are kept. Please try again later.",
  "账号数据清单无效，未生成不完整导出。": "The list of your account data is invalid, so no incomplete export was made.",
  "账号数据状态的归属或版本无效。": "The status of your account data has a wrong owner or version.",
  "资料保存回执无效，请重新读取核对。":
    "The receipt for saving your profile is invalid. Please load the profile again and check it.",
  "资料服务暂不可用，本机修改保留，请稍后重试。":
    "Your profile can't be reached right now. Your changes are kept on this device. Please try again later.",
  "资料读取失败，请检查后端迁移和连接，本机记录保留。":
    "Your profile couldn't be loaded. Check your connection. The records on this device are kept.",
};
