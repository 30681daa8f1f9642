import { BackControl } from "../../ui/navigation/BackControl";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { Card } from "../../ui/primitives/Card";
import { Page } from "../../ui/primitives/Page";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { useInterfaceText } from "../../ui/text/interfaceText";
import "./HelpPrivacyPage.css";

interface Topic {
  readonly title: string;
  /** For links that lead to it. */
  readonly id?: string;
  readonly texts: readonly string[];
  readonly way?: { readonly to: string; readonly text: string };
}

const topics: readonly Topic[] = [
  {
    title: "学习与模拟",
    texts: [
      "Strivana 用于投资者教育与模拟练习，课程和工具都不是针对个人的投资建议。",
      "行情的来源、日期和延迟以行情页标注为准。模拟资金和模拟订单不是真实交易，任何订单都不会发往券商。",
    ],
  },
  {
    title: "断网时如何继续",
    texts: [
      "已经打开过的课程和工具，断网后仍可使用。第一次打开的页面和云端服务需要联网；页面打不开时，请联网后重新打开。",
      "在浏览器里，打开或刷新网页都需要联网；已经开着的网页，断网后可以接着用。",
    ],
    way: { to: "/learn", text: "打开学习首页" },
  },
  {
    title: "数据保存与恢复",
    texts: [
      "不登录时，记录只存在这台设备上。登录后，开通了云端服务的资料、学习记录和问卷偏好会按账号同步；同步到哪一步，各页面会写明。",
      "本机备份包含已保存的课程进度和模拟记录，请定期导出并妥善保管。清除网站数据或卸载 App 可能会删除记录。导入备份会替换当前本机记录，请先导出。",
    ],
    way: { to: "/help/local-data", text: "管理本机数据" },
  },
  {
    title: "隐私与账号",
    id: "privacy",
    texts: [
      "打开帮助或设置不会上传本机数据。可选的在线工具会在自己的页面说明发送哪些内容。请不要在工具中填写密码、支付信息或其他敏感资料。",
      "退出登录、注销账号和跨设备删除需要连接学习者服务。只重置这台设备，不会删除服务器上的数据。",
    ],
  },
  {
    title: "界面与操作帮助",
    texts: [
      "可以在设置中开启大字号和减少动态效果。系统的减少动态效果设置始终优先。",
      "支持键盘操作：按 Tab 移动焦点，按 Enter 触发按钮。",
    ],
    way: { to: "/settings", text: "打开体验设置" },
  },
];

export function HelpPrivacyPage() {
  const translate = useInterfaceText();
  return (
    <Page>
      <PageHeading title="帮助与隐私" back={<BackControl to="/profile">返回个人资料</BackControl>} />
      <div className="cards help-topics">
        {topics.map(({ title, id, texts, way }) => (
          <Card key={title} id={id}>
            <h2>{translate(title)}</h2>
            {texts.map((text) => (
              <p key={text}>{translate(text)}</p>
            ))}
            {way && (
              <p>
                <OriginLink id={`help${way.to.replaceAll("/", "-")}`} to={way.to}>
                  {translate(way.text)}
                </OriginLink>
              </p>
            )}
          </Card>
        ))}
      </div>
    </Page>
  );
}
