export const subject: Readonly<Record<string, string>> = {
  "Strivana 学习者": "Strivana learner",
  "Strivana 用于期权知识的学习与练习。课程、工具和参考行情不构成针对个人的投资建议。":
    "Strivana is for learning about options and practising with them. Courses, tools and reference quotes are not personal investment advice.",
  专注璐墨: "Lumo concentrating",
  个人资料: "Profile",
  "个人资料、问卷、学习进度、答题和学习时长，按功能保存在本机，或同步到学习服务。云端是否已保存，以同步状态为准。":
    "Your profile, questionnaires, progress, answers and study time are kept on this device or synced with the learning service, depending on the feature. The sync status tells whether they are saved in the cloud.",
  "个人资料回执无效，固定请求保留供核对。":
    "The receipt for your profile is invalid. The request is kept so that it can be checked.",
  "个人资料未确认，请检查连接后重试，当前修改已保留。":
    "Your profile couldn't be confirmed. Check your connection and try again. Your changes are kept.",
  "个人资料格式无效。": "The profile has an invalid form.",
  "临时文件清理回执无效。": "The receipt for clearing temporary files is invalid.",
  "云端学习偏好格式无效，原资料未覆盖。":
    "The study preferences in the cloud have an invalid form. Yours were not overwritten.",
  云端签到: "Cloud check-in",
  "云端资料归属或版本无效，未覆盖本机记录。":
    "The profile in the cloud has a wrong owner or version. The record on this device was not overwritten.",
  偏好设置: "Preferences",
  "删除状态与数据清单不一致，尚未确认清除成功。":
    "The deletion status doesn't match the list of your data. It isn't confirmed yet that everything was erased.",
  历史设备记录: "Records of earlier devices",
  "另一设备已更新资料，当前修改保留；请重新读取并确认后保存。":
    "Another device has changed your profile. Your changes are kept here; load the profile again and confirm before you save.",
  图表: "Chart",
  备份和删除: "Backups and deletion",
  外观: "Appearance",
  姓名首字母: "Initials",
  学习与体验设置: "Learning settings",
  学习同步: "Learning sync",
  学习数据: "Learning records",
  学习用途: "Learning use",
  "学习空间归属或本机代次无效，原记录保留。":
    "The learning space has a wrong owner, or this device a wrong version of it. Your records are kept.",
  "学习者资料归属或格式无效，未覆盖本机资料。":
    "The learner profile has a wrong owner or form. The profile on this device was not overwritten.",
  学习记录待同步: "Learning records waiting to sync",
  "导出分页归属或顺序无效，未提供部分文件。":
    "A page of the export has a wrong owner or order, so no partial file was offered.",
  "导出容量或请求次数达到安全上限，请稍后重试；较大账号需完整运维导出。":
    "The limit for exports or requests has been reached. Try again later, or ask support for a full export of a large account.",
  "导出清单的归属、请求或有效期无效。": "The export list has a wrong owner, request or expiry date.",
  "导出清理尚未确认，请重试核对。": "It isn't confirmed yet that the export was cleared. Please try again.",
  "导出的备份由你自行保管。确认注销后，账号和云端数据交由注销服务处理，本机上此账号的记录会清除；其他设备和已下载的副本需要你自行处理。":
    "Backups that you export are yours to keep safe. Once you confirm that the account is to be deleted, the deletion service takes care of the account and its cloud data, and this account's records on this device are cleared. Other devices and downloaded copies are yours to clear.",
  "已申请换绑。请在发起申请的设备上，按旧邮箱和新邮箱收到的提示完成确认。":
    "Change requested. Follow the confirmation instructions sent to your old and new addresses on this device.",
  帮助: "Help",
  帮助与隐私: "Help and privacy",
  常见问题: "Frequently asked questions",
  "当前会话没有操作此资料的权限，请重新登录。": "Your session may not change this profile. Please sign in again.",
  "当前学习者会话无权操作这些数据，请重新登录。": "Your session may not change this data. Please sign in again.",
  当前账号: "Current account",
  微笑璐墨: "Lumo smiling",
  思考: "Thinking",
  思考璐墨: "Lumo thinking",
  成长: "Growth",
  我的账户: "My account",
  "损坏操作的停止凭据无效。": "The record that stopped a damaged request is invalid.",
  排行榜设置: "Leaderboard settings",
  探索: "Exploring",
  数据与安全: "Data and security",
  数据与隐私: "Data and privacy",
  数据保存与隐私说明: "Data storage and privacy",
  "数据操作与确认时的空间状态不符。": "The data request doesn't match the learning space it was confirmed for.",
  "数据操作包含无法识别的字段，原文保留。": "The data request has unknown fields. Its text is kept.",
  "数据操作状态包含无法识别的字段。": "The state of the data request has unknown fields.",
  "数据操作阶段与回执不一致。": "The step of the data request doesn't match its receipt.",
  "数据清理尚无有效回执，不能按已完成处理。":
    "There is no valid receipt for the data request yet, so it can't count as done.",
  "无法读取账号资料。": "Your profile couldn't be loaded.",
  "晚上 7 点后，App 保持打开时可发送一次学习提醒。":
    "While the app is open, it can send one study reminder after 7 PM.",
  有记录需要处理: "Some records need your attention",
  "服务端未返回有效学习者资料。": "The server did not return a valid learner profile.",
  "未登录时的问卷和历史设备记录留在本机，切换账号或设备不会合并记录。模拟交易和工具记录可能只保存在本机，清除网站数据或卸载 App 可能会删除它们。":
    "Questionnaires answered while signed out and records of earlier devices stay on this device. Switching account or device merges nothing. Simulated trades and tool records may exist only here; clearing the site's data or uninstalling the app may delete them.",
  "未能确认换绑申请，请检查邮箱地址和网络后重试。":
    "Could not confirm the request. Check the address and your connection, then try again.",
  本机数据与备份: "Data on this device and backups",
  条款与政策: "Terms and policies",
  模拟交易: "Simulated trading",
  欢呼璐墨: "Lumo cheering",
  "此设备上的当前版本不支持系统通知。": "This version does not support system notifications on this device.",
  "此账号的云端学习数据已删除，同步已停止。可导出本机记录，或明确开始新的学习空间。":
    "The cloud learning data of this account was deleted, and syncing has stopped. You can export the records on this device, or start a new learning space.",
  "每天晚上 7 点发送学习提醒，以设备时间为准。": "A daily study reminder is scheduled for 7 PM in device time.",
  注销账户: "Delete account",
  "游客记录不会自动合并。": "Guest records aren't merged by themselves.",
  目标: "Goal",
  等待核对学习记录: "Learning records not checked yet",
  联系客服: "Contact support",
  "联网功能只发送完成请求所需的内容，图表分析等可选服务会说明提交什么。请不要在工具中输入密码、银行卡信息或其他敏感资料。":
    "Online features send only what a request needs, and optional services such as chart analysis say what they submit. Never type passwords, card details or other sensitive data into a tool.",
  联网服务: "Online services",
  设备记录: "Device records",
  语言: "Language",
  "课程项目地址无效。": "The address of the course project is invalid.",
  账号信息: "Account information",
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
  账号设置: "Account settings",
  账户: "Account",
  "账户余额和订单只用于练习，模拟订单不会发送给任何券商。参考行情不保证是实际成交价。":
    "Balances and orders are for practice only, and simulated orders never go to a broker. A reference quote is no promise of the price at which a real order would be filled.",
  货币: "Currency",
  "资料保存回执无效，请重新读取核对。":
    "The receipt for saving your profile is invalid. Please load the profile again and check it.",
  "资料服务暂不可用，本机修改保留，请稍后重试。":
    "Your profile can't be reached right now. Your changes are kept on this device. Please try again later.",
  "资料读取失败，请检查后端迁移和连接，本机记录保留。":
    "Your profile couldn't be loaded. Check your connection. The records on this device are kept.",
  迁入游客记录: "Bring in guest records",
  返回账号设置: "Back to account settings",
  "退出失败，请重试。": "Signing out failed. Please try again.",
  "退出尚未确认，请检查网络后重试。":
    "It isn't confirmed that you are signed out. Check your connection and try again.",
  退出登录: "Sign out",
  通知: "Notifications",
  "通知权限已关闭。请在系统或网站权限设置中允许通知。":
    "Notifications are blocked. Allow them in your device or site settings.",
  "邮箱用于登录、验证、更换地址和找回密码，昵称和头像用来辨认账号。开启排行榜展示后，公开榜单可能显示你的昵称、头像和计入榜单的经验值。":
    "Your email address is used for signing in, for codes, and for changing the address or a forgotten password. Name and picture identify your account. While you take part in the leaderboard, public rankings may show your name, picture and counted XP.",
  邮箱账号: "Email account",
  问卷与偏好: "Questionnaire and preferences",
  隐私政策: "Privacy policy",
  音效: "Sound",
};
