export const subject: Readonly<Record<string, string>> = {
  "Strivana 学习者": "Strivana learner",
  专注璐墨: "Lumo concentrating",
  "个人资料回执无效，固定请求保留供核对。":
    "The receipt for your profile is invalid. The request is kept so that it can be checked.",
  "个人资料格式无效。": "The profile has an invalid form.",
  "云端学习偏好格式无效，原资料未覆盖。":
    "The study preferences in the cloud have an invalid form. Yours were not overwritten.",
  "云端资料归属或版本无效，未覆盖本机记录。":
    "The profile in the cloud has a wrong owner or version. The record on this device was not overwritten.",
  "删除状态与数据清单不一致，尚未确认清除成功。":
    "The deletion status doesn't match the list of your data. It isn't confirmed yet that everything was erased.",
  图表: "Chart",
  姓名首字母: "Initials",
  "学习者资料归属或格式无效，未覆盖本机资料。":
    "The learner profile has a wrong owner or form. The profile on this device was not overwritten.",
  "导出分页归属或顺序无效，未提供部分文件。":
    "A page of the export has a wrong owner or order, so no partial file was offered.",
  "导出清单的归属、请求或有效期无效。": "The export list has a wrong owner, request or expiry date.",
  "导出清理尚未确认，请重试核对。": "It isn't confirmed yet that the export was cleared. Please try again.",
  微笑璐墨: "Lumo smiling",
  思考: "Thinking",
  思考璐墨: "Lumo thinking",
  成长: "Growth",
  探索: "Exploring",
  "服务端未返回有效学习者资料。": "The server did not return a valid learner profile.",
  欢呼璐墨: "Lumo cheering",
  目标: "Goal",
  "课程项目地址无效。": "The address of the course project is invalid.",
  "账号头像格式无效，原资料已保留。": "The account picture has an invalid form. Your profile was kept.",
  "账号数据操作修订无效，请重新核对。": "The revision of this account data request is invalid. Please check it again.",
  "账号数据操作回执无效，固定请求保留供核对。":
    "The receipt for this account data request is invalid. The request is kept so that it can be checked.",
  "账号数据操作记录数量无效。": "The number of account data requests is invalid.",
  "账号数据清单无效，未生成不完整导出。": "The list of your account data is invalid, so no incomplete export was made.",
  "账号数据状态的归属或版本无效。": "The status of your account data has a wrong owner or version.",
  "资料保存回执无效，请重新读取核对。":
    "The receipt for saving your profile is invalid. Please load the profile again and check it.",
};
