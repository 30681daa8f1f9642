/*
 * Renders the terms of use and the privacy policy through one shared ordered list, from constant
 * pairs of title and text that are translated when shown.
 */
import { useInterfaceText } from "../../../ui/text/interfaceText";
import "./PolicyList.css";

/**
 * Both strings go to the translation exactly as written below, so rewording one also changes what
 * is looked up there.
 */
type Policy = readonly [title: string, text: string];

const terms: readonly Policy[] = [
  ["学习用途", "Strivana 用于期权知识的学习与练习。课程、工具和参考行情不构成针对个人的投资建议。"],
  ["模拟交易", "账户余额和订单只用于练习，模拟订单不会发送给任何券商。参考行情不保证是实际成交价。"],
];

const privacy: readonly Policy[] = [
  [
    "账号信息",
    "邮箱用于登录、验证、更换地址和找回密码，昵称和头像用来辨认账号。开启排行榜展示后，公开榜单可能显示你的昵称、头像和计入榜单的经验值。",
  ],
  [
    "学习数据",
    "个人资料、问卷、学习进度、答题和学习时长，有的只存在本机，有的还会同步到学习服务。云端存好了没有，看同步状态。",
  ],
  [
    "设备记录",
    "未登录时的问卷和历史设备记录留在本机，切换账号或设备不会合并记录。模拟交易和工具记录可能只保存在本机，清除网站数据或卸载 App 可能会删除它们。",
  ],
  [
    "联网服务",
    "联网功能只发送完成请求所需的内容，图表分析等可选服务会说明提交什么。请不要在工具中输入密码、银行卡信息或其他敏感资料。",
  ],
  [
    "备份和删除",
    "导出的备份请自己保管好。确认注销后，注销服务会删除账号和云端数据，本机上这个账号的记录也会清除；其他设备和已下载的副本，要由你自己删除。",
  ],
];

export function TermsOfUse() {
  return <PolicyList policies={terms} />;
}

export function PrivacyPolicy() {
  return <PolicyList policies={privacy} />;
}

function PolicyList({ policies }: { policies: readonly Policy[] }) {
  const translate = useInterfaceText();
  // The untranslated title is the key, so entries keep their identity when the language changes,
  // and titles within one list must differ.
  return (
    <ol className="policy-list">
      {policies.map(([title, text]) => (
        <li key={title}>
          <h2>{translate(title)}</h2>
          <p>{translate(text)}</p>
        </li>
      ))}
    </ol>
  );
}
