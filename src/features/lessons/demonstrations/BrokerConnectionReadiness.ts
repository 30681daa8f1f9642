import { cardDemonstration } from "./cardDemonstration";

export const BrokerConnectionReadiness = cardDemonstration({
  name: "券商账户接入准备清单",
  title: "账户接入准备卡",
  badge: "本地示意 · 当前未连接",
  choice: "选择接入检查项",
  captions: ["检查说明"],
  cards: [
    {
      id: "provider",
      label: "服务商",
      status: "未选择",
      text: "查清它是谁、在哪些地区提供服务、官方的连接方式是什么。",
      details: ["这里没有接入任何券商或外部账户服务。"],
    },
    {
      id: "scope",
      label: "权限范围",
      status: "未授权",
      text: "逐条读一遍：读取账户、查看持仓、下单，各自用来做什么？",
      details: ["只申请当前功能用得上的最小范围。"],
    },
    {
      id: "security",
      label: "凭据安全",
      status: "未连接",
      text: "确认正式的授权方式、密码和密钥怎样保护、连接失效后怎么办。",
      details: ["密码和密钥不写进提示，不放进程序，也不留在截图里。"],
    },
    {
      id: "revoke",
      label: "暂停与撤销",
      status: "可复核",
      text: "你要能看见连接状态，能暂停同步，也能撤销外部服务的授权。",
      details: ["真正连接之前，先在服务商的测试环境里走完整个过程。"],
    },
  ],
  note: "这里不发起授权，不读取账户，不接收密码或密钥，也不执行交易。",
});
