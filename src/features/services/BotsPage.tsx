/*
 * Lays out the bot directory: explanations and links in a column that stays in view, and the list
 * of presets beside it. The presets come from botProfileList through BotList, while the texts on
 * Rex, Maya and Byte come from practiceRuleProfiles, so the two groups share no data. The page
 * keeps no state and selects nothing; links lead on to the preference editor, the practice tool
 * and the stored tasks.
 */
import { practiceRuleProfiles } from "../../domain/practice/ruleSimulator";
import { BackControl } from "../../ui/navigation/BackControl";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Details } from "../../ui/primitives/Details";
import { Columns, Page } from "../../ui/primitives/Page";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { BotList } from "./BotList";
import "./BotsPage.css";

/** Not to be taken for the presets: these three do run, in practice. */
const rules = [
  { id: "rex", purpose: "观察追涨与反转损失" },
  { id: "maya", purpose: "比较固定仓位、持有与止损" },
  { id: "byte", purpose: "比较均线观察期与滞后" },
] as const;

/** The six presets side by side. */
export function BotsPage() {
  // BotList gets an order but no onSelect, so its cards have no select button, none is marked as
  // chosen and all tips start folded. The numbers 0 to 5 are positions in botProfileList and must
  // exist there. Each rule id below is a key of practiceRuleProfiles, and its purpose is
  // translated first and then put into {0} of the translated sentence around it.
  const translate = useInterfaceText();
  return (
    <Page>
      <Columns widths="400px 1fr" sticky="first">
        <>
          <PageHeading
            eyebrow="BOT DIRECTORY"
            title="六个 Bot 偏好预设"
            subtitle="比较学习风格，或回答问题按偏好筛选；选择预设不代表策略已运行。"
            back={<BackControl to="/learn">返回学习首页</BackControl>}
          />
          <Card tone="quiet" className="bots-remark">
            <h2>{translate("偏好预设与教育规则分别保存")}</h2>
            <p>
              {translate(
                "六个预设用于问卷和目录展示；Rex、Maya、Byte 是另外三种可复现的本机规则练习，不是六个预设的真实模型或投资收益。",
              )}
            </p>
            <Button variant="text" to="/lab/tasks">
              {translate("打开本机持久任务与教育回放")}
            </Button>
          </Card>
          <section aria-label={translate("项目教育规则")}>
            <Details summary={translate("项目教学规则 · Rex / Maya / Byte")}>
              <div className="stack">
                {rules.map(({ id, purpose }) => (
                  <div key={id}>
                    <h3>{translate(practiceRuleProfiles[id].label)}</h3>
                    <p className="secondary">{translate(practiceRuleProfiles[id].rule)}</p>
                    <p className="note">
                      {translate(
                        "适用：{0}。份额按现金比例计算；允许碎股，非真实仓位或风险等级承诺。",
                        translate(purpose),
                      )}
                    </p>
                  </div>
                ))}
                <p className="note">
                  {translate(
                    "三种规则都只读取前期输入，下一观测价模拟成交；止损不保证成交价。1 bps=0.01%，费用与滑点由练习输入决定；期末按最后价估值，不强制平仓。持久任务还记录规则版本、输入、执行与取消状态，可与其他历史运行比较；选择六个预设不会自动映射到这些规则。",
                  )}
                </p>
                <Button variant="text" to="/tool/simulator">
                  {translate("打开本机规则练习")}
                </Button>
              </div>
            </Details>
          </section>
          <div className="stack">
            <Button to="/preferences/bots">{translate("编辑 Bot 偏好")}</Button>
          </div>
        </>
        <BotList order={[0, 1, 2, 3, 4, 5]} />
      </Columns>
    </Page>
  );
}
