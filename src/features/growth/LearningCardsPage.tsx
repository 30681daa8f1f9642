import { useSearchParams } from "react-router";
import { learningPathOf } from "../../domain/course/lessonWays";
import { freeLearningCardsLeft } from "../../domain/growth/learningCards";
import { useAppState } from "../../state/appState";
import { BackLink } from "../../ui/navigation/BackLink";
import { Button } from "../../ui/primitives/Button";
import { Alert } from "../../ui/primitives/Feedback";
import { Columns, Page } from "../../ui/primitives/Page";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { TallPanel } from "../../ui/primitives/Panel";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { StudyCalendarBackLink } from "./StudyCalendarBackLink";
import { WayToStreakProtection } from "./WayToStreakProtection";
import { useLearningCards } from "./useLearningCards";
import "./LearningCardsPage.css";

const kinds = [
  {
    kind: "acceleration",
    sign: "↗",
    name: "加速卡",
    text: "提前解锁下一天课程，按自己的节奏继续学习。",
  },
  {
    kind: "protection",
    sign: "◇",
    name: "连胜保护卡",
    text: "守护学习连胜，给偶尔漏学留一点余地。",
  },
] as const;

/** How many cards the learner holds. They are used where they help, at the lessons. */
export function LearningCardsPage() {
  const translate = useInterfaceText();
  const { learningCards } = useAppState();
  const { owner, wallet, loading, busy, error, refresh } = useLearningCards();
  const counts = owner === null ? freeLearningCardsLeft(learningCards) : wallet?.balances;
  return (
    <Page>
      <Columns widths="400px 1fr">
        <TallPanel art="panel-quiet" phoneArt="band-data">
          <PageHeading back={<CardsBackLink />} title="学习卡片" subtitle="每种卡只有一张，用完不再发放。" />
        </TallPanel>
        <>
          {error && (
            <Alert>
              {translate("暂时无法获取卡片，请稍后重试。")}
              <Button variant="text" disabled={loading || busy} onClick={refresh}>
                {translate("重新加载")}
              </Button>
            </Alert>
          )}
          {kinds.map(({ kind, sign, name, text }) => (
            <section key={kind} className="learning-card" data-used={counts?.[kind] === 0 || undefined}>
              <span aria-hidden="true">{sign}</span>
              <div>
                <h2>{translate(name)}</h2>
                <p className="secondary">{translate(text)}</p>
                {/* Its button stands at the lessons, and only once the learner has learned again. */}
                {kind === "protection" && !!counts?.protection && (
                  <p className="note">{translate("漏学一天后，第二天学完一节课就能用；连着漏学两天就不能用了。")}</p>
                )}
              </div>
              <output aria-live="off" aria-label={translate("{0}持有数量", translate(name))}>
                {counts ? translate("{0} 张", counts[kind]) : translate(loading ? "加载中…" : "暂未获取")}
              </output>
              {kind === "protection" && <WayToStreakProtection />}
            </section>
          ))}
        </>
      </Columns>
    </Page>
  );
}

function CardsBackLink() {
  const translate = useInterfaceText();
  const [query] = useSearchParams();
  const path = learningPathOf(query.get("course"));
  switch (query.get("from")) {
    case "calendar":
      return <StudyCalendarBackLink back>{translate("返回学习日历")}</StudyCalendarBackLink>;
    case "settings":
      return <BackLink fallback="/profile/settings">返回设置</BackLink>;
    case "unlock":
      return <BackLink fallback={path}>返回解锁方式</BackLink>;
    default:
      return <BackLink fallback={path}>返回学习</BackLink>;
  }
}
