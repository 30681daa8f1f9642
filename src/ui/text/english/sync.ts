export const subject: Readonly<Record<string, string>> = {
  "云端学习记录格式无效。": "The learning record in the cloud has an invalid form.",
  "云端课程状态无效。": "The lesson's state in the cloud is invalid.",
  "发现尚未迁入的本机学习记录，请先核对再采用云端。":
    "This device holds learning records that haven't been moved in. Check them before you take the cloud version.",
  "同一学习修订返回了不同内容，原记录保留，请重新核对服务。":
    "One revision of your learning came with different contents. The original record was kept; please check the service.",
  "学习事件无效。": "The learning event is invalid.",
  "学习事件格式不正确，尚未提交本机保存。": "The learning event has a wrong form and hasn't been saved on this device.",
  "学习位置尚未保存，请重新打开课节后重试。":
    "Your place in the lesson isn't saved yet. Open the lesson again and retry.",
  "学习冲突副本达到50份，请先导出并处理副本，再继续采用云端记录。":
    "There are already 50 copies of conflicting records. Export and settle them before you take more cloud records.",
  "学习冲突副本达到50份，请先导出并处理，再停止旧版记录。":
    "There are already 50 copies of conflicting records. Export and settle them before you stop earlier records.",
  "学习同步响应无效。": "The answer of the learning sync is invalid.",
  "学习同步回执不完整，请重试核对，原记录保留。":
    "The learning sync receipt is incomplete. Please try again; the original record was kept.",
  "学习同步序号或事件重复，原记录保留。": "A sync number or event appears twice. The original record was kept.",
  "学习同步记录损坏或超出容量，原记录保留；请先导出恢复。":
    "The sync record of your learning is damaged or too large. It was kept; please export it first.",
  "学习同步顺序无效，原记录保留。": "The learning sync has an invalid order. The original record was kept.",
  "学习恢复标记超出范围，原记录保留。": "A mark for resuming lies outside the lesson. The original record was kept.",
  "学习提交版本尚未确认。": "The version of what was sent isn't confirmed yet.",
  "学习提交结果尚未确认。": "It isn't confirmed yet that your learning was received.",
  "学习时长不正确或超过单次同步容量，本次原记录保留。":
    "The study time is wrong or too long for one sync. The original record was kept.",
  "学习服务返回了无效分页，原记录保留。":
    "The learning service returned an invalid page. The original record was kept.",
  "学习积分暂未确认，原请求已保留，联网后会沿用原编号重试。":
    "Your XP aren't confirmed yet. The request was kept and will be repeated under its number once you are online.",
  "学习空间暂停记录损坏，原记录保留。":
    "The pause record of the learning space is damaged. The original record was kept.",
  "学习者空间已变化，原积分确认请求保留。": "The learner's space has changed. The XP request was kept.",
  "学习记录归属不匹配，未写入本机。":
    "The learning record belongs to someone else. Nothing was written to this device.",
  "学习记录格式或版本无效，未覆盖本机记录。":
    "The learning record has a wrong form or version. The record on this device was not overwritten.",
  "学习账号或课程版本无效。": "The account or the course version is invalid.",
  "学习页面恢复标记损坏，原记录保留。": "The marks for resuming lessons are damaged. The original record was kept.",
  "尚未取得此课节的云端版本，请先重试同步。":
    "The cloud version of this lesson hasn't arrived yet. Please sync again first.",
  "待同步学习记录达到安全容量，请先联网同步或导出；本次修改未覆盖原记录。":
    "Too many learning records wait to be synced. Go online to sync them or export them; this change didn't overwrite anything.",
  "收到旧版完成记录，保留本机续学副本":
    "A completion of an earlier version arrived; this device's copy for continuing is kept",
  "旧版待同步记录已变化，请重新核对后确认。":
    "The waiting records of the earlier version have changed. Please check them again before you confirm.",
  "服务器学习积分暂未启用，已保留待确认请求。":
    "XP from the server aren't available yet. The waiting request was kept.",
  "本机学习空间代次损坏，原记录保留。":
    "The generation of this device's learning space is damaged. The original record was kept.",
  "本机数据重建标志损坏，原记录保留。":
    "The mark for rebuilding this device's data is damaged. The original record was kept.",
  "本机有完成记录，云端仍未完成；请核对后选择。":
    "The lesson is completed on this device but not in the cloud. Check both, then choose.",
  "此云端记录属于旧版或已归档课节，不能作为当前版本采用。可核对后保留副本并停止旧版待同步记录。":
    "This cloud record belongs to an earlier or archived lesson and can't be taken as the current one. Check it, keep a copy and stop the waiting records of the earlier version.",
  "游客迁移凭据损坏，原记录保留。":
    "The proof for moving in a guest's records is damaged. The original record was kept.",
  "用户核对后采用云端，保留本机冲突副本":
    "Cloud version taken after a check; the differing copy of this device is kept",
  "用户确认停止旧版或已归档课节的待同步记录；云端历史保留":
    "Waiting records of an earlier or archived lesson were stopped on request; the history in the cloud is kept",
  "该次服务器学习积分确认已过期，不修改日期补领。":
    "This XP confirmation has expired. Changing the date won't bring it back.",
  "课程已更新，本次记录未覆盖原进度，请重新打开课程后继续。":
    "The course has been updated. This record didn't overwrite your progress; open the course again to continue.",
  "课程版本已更新，请先核对同步记录后重新打开课程；旧进度保留。":
    "The course has a new version. Check the sync records, then open the course again; your earlier progress is kept.",
  "课程版本更新，旧版学习记录保留": "The course has a new version; the earlier learning record is kept",
  "这不是旧版待同步记录，当前版本的学习不能按旧版停止，请重新核对。":
    "These waiting records aren't of an earlier version, so they can't be stopped as such. Please check again.",
  重置或恢复前的待同步学习记录: "Learning records that waited before a reset or restore",
};
