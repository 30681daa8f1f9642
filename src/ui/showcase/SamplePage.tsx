/*
 * Renders one of a set of sample pages, chosen by name, each put together from the shared
 * primitives with fixed texts and figures. `SamplePage` looks the name up in a record of elements
 * and decides whether the page gets a shell around it. The pages take no props and keep no state
 * of their own, apart from the calculation, which comes from its own module and does respond to
 * typing. Several figures on a page belong together, such as a fraction, its percentage and its
 * track, and nothing but the literals keeps them in step.
 */
import type { ReactNode } from "react";
import { Calculation } from "./Calculation";
import { Icon } from "../icons/Icon";
import { Amount } from "../primitives/Amount";
import { Button } from "../primitives/Button";
import { ChoiceCard, ChoiceList } from "../primitives/ChoiceCard";
import { Details } from "../primitives/Details";
import { Drawing } from "../primitives/Drawing";
import { FigureCard } from "../primitives/FigureCard";
import { CompletionSparks } from "../motion/CompletionSparks";
import { useSpringPop } from "../motion/useSpringPop";
import { Feedback } from "../primitives/Feedback";
import { InputList } from "../primitives/FieldLists";
import { KeyFigure } from "../primitives/KeyFigure";
import { IconButton } from "../primitives/IconButton";
import { ListRow } from "../primitives/ListRow";
import { Metric, ResultList } from "../primitives/MetricList";
import { Columns, Page, Section, StickyActions } from "../primitives/Page";
import { PageBackLink } from "../primitives/PageBackLink";
import { PageHeading } from "../primitives/PageHeading";
import { HeroPanel, InkPanel, TallPanel } from "../primitives/Panel";
import { DayNumeral, PathNode } from "../primitives/PathNode";
import { ProgressTrack } from "../primitives/ProgressTrack";
import { RankRow, RankTable } from "../primitives/RankTable";
import { RecordEntry } from "../primitives/RecordEntry";
import { SelectField } from "../primitives/SelectField";
import { SettingsGroup, SettingsRow } from "../primitives/SettingsRow";
import { Tag } from "../primitives/Tag";
import { Segmented } from "../primitives/Segmented";
import { TextField } from "../primitives/TextField";
import { ToolCard } from "../primitives/ToolCard";
import type { samplePages } from "./samples";

/**
 * Stands in wherever a field demands a change handler. Such fields are also given a fixed value,
 * so a change reaches no state and the page keeps the look it was made with.
 */
const nothing = () => {};

export function SamplePage({ name }: { name: string }) {
  // The key type comes from the list of sample names, so a name added there without a page here
  // fails to compile. The import is for types only and leaves nothing at run time. All elements
  // are created on each render, but an element is merely a description: only the chosen one is
  // mounted, and only its hooks run.
  const pages: Record<(typeof samplePages)[number], ReactNode> = {
    lesson: <Lesson />,
    question: <Question />,
    ranks: <Ranks />,
    portfolio: <Portfolio />,
    lab: <Lab />,
    calculation: <Calculation />,
    records: <Records />,
    settings: <SettingsList />,
    home: <Home />,
    tools: <Tools />,
    reading: <Reading />,
  };
  // These three are the pages that ask `Page` for the lesson width. A new page of that width needs
  // its name here as well if it is to go without the shell.
  const bare = ["lesson", "question", "reading"].includes(name);
  // The cast quiets the compiler, as `name` may be any string. An unknown one finds undefined in
  // the record, which React renders as nothing, so an empty shell is left instead of an error.
  return <div className={bare ? undefined : "sample-shell"}>{pages[name as keyof typeof pages]}</div>;
}

function Lesson() {
  // The ref has to reach the mark inside `Feedback`, which is why it is passed on as `markRef`. A
  // hook may not be called conditionally, so it stands before the markup.
  const mark = useSpringPop<HTMLSpanElement>(true);
  // The progress is told three times: the track with 4 of 8, the text 4/8 and the note with 50%.
  // All are literals, so a change to one has to be made in the others. The answer card and the
  // feedback likewise each carry their own `verdict`, and both have to say "right" for the page to
  // make sense.
  return (
    <Page width="lesson">
      <div className="ends">
        <PageBackLink />
        <div style={{ flex: 1 }}>
          <ProgressTrack value={4} max={8} label="当日进度" />
        </div>
        <strong className="secondary">4/8</strong>
      </div>
      <div className="ends note">
        <span>买方的权利 · 练习 2 / 3</span>
        <span>当日 50%</span>
      </div>
      <Columns widths="460px 1fr">
        <TallPanel art="panel-lesson" tone="cloth">
          <p className="row">
            <span className="eyebrow">选择一个答案</span> <Tag tone="amber">关键风险检查</Tag>
          </p>
          <h2 className="prompt">买入一张看涨期权后，买方在到期前拥有的是什么？</h2>
        </TallPanel>
        <>
          <ChoiceList label="答案">
            <ChoiceCard chosen verdict="right">
              按行权价买入标的的权利
            </ChoiceCard>
            <ChoiceCard chosen={false}>必须按行权价买入标的的义务</ChoiceCard>
            <ChoiceCard chosen={false}>向卖方收取权利金的权利</ChoiceCard>
          </ChoiceList>
          <Feedback verdict="right" markRef={mark} sparks={<CompletionSparks />}>
            <strong>回答正确。</strong>太棒了！买方付出权利金，得到的是权利，不是义务。
          </Feedback>
          <div className="ends note">
            <span>
              本题得分 <strong>1/1</strong>
            </span>
            <span>已尝试 2 次 · 最近一次正确</span>
          </div>
          <StickyActions label="本页学习操作">
            <Button>继续</Button>
            <Button variant="text">上一步</Button>
          </StickyActions>
        </>
      </Columns>
    </Page>
  );
}

function Question() {
  // Each answer is one string of an emoji, a space and a label. Splitting at the space gives the
  // sign as part 0 and the label as part 1, so "🌱 还不熟悉" becomes "🌱" and "还不熟悉". A label with a
  // space of its own would lose everything after it. The third answer counts as chosen because its
  // text holds the book emoji; a second answer with that emoji would be chosen too. The whole
  // string serves as key and must be unique.
  return (
    <Page width="lesson">
      <div className="ends">
        <PageBackLink />
        <img src="/strivane/logos/k-loom-wordmark.svg" alt="Strivana" width={128} />
        <strong className="secondary">2 / 10</strong>
      </div>
      <ProgressTrack value={1} max={10} label="问卷进度" />
      <Columns widths="460px 1fr">
        <TallPanel art="panel-question">
          <p className="eyebrow">为你定制 · 学习偏好问卷</p>
          <h1>你对期权概念有多熟悉？</h1>
          <p className="secondary">按自己的感觉选，不考查知识，也不评价是否适合交易。</p>
        </TallPanel>
        <>
          <ChoiceList label="答案">
            {["🌱 还不熟悉", "💬 听过一些术语", "📘 能区分看涨和看跌期权", "📊 能说明合约要素和买卖双方的权利义务"].map(
              (text) => (
                <ChoiceCard key={text} sign={text.split(" ")[0]} chosen={text.includes("📘")}>
                  {text.split(" ")[1]}
                </ChoiceCard>
              ),
            )}
          </ChoiceList>
          <p className="note">答案只保存在这台设备上，用来安排学习起点。结果不是投资建议，也不是适当性评估。</p>
        </>
      </Columns>
    </Page>
  );
}

function Ranks() {
  // Each row is rank, name and points. The points are text with the thousands separator already in
  // place, since they are printed as they are. One name is far longer than the others and shows
  // how a row copes with that.
  const rows: [number, string, string][] = [
    [1, "海盐可颂", "18,460"],
    [2, "Marlow", "17,220"],
    [3, "慢慢来比较快", "16,985"],
    [4, "长期主义的猫和她的笔记本与一杯冷掉的咖啡", "13,205"],
    [5, "林小溪", "12,840"],
    [6, "Q.", "12,610"],
  ];
  // Names serve as keys here, so two equal ones would clash. The reader's own row is found by
  // comparing the name with a literal, which must be changed together with the list, or no row is
  // marked. The first rank gets a picture and the rest the first character of their name. Indexing
  // a string yields one UTF-16 unit, so a name that begins with an emoji would need another way to
  // get its first character.
  return (
    <Page>
      <Columns widths="400px 1fr" sticky="first">
        <TallPanel art="panel-ranks" phoneArt="band-data">
          <h1 className="row">
            <Icon name="leaderboard" size={28} /> 排行榜
          </h1>
        </TallPanel>
        <RankTable label="排行榜" heads={["名次", "昵称", "累计经验值"]}>
          {rows.map(([rank, name, xp]) => (
            <RankRow
              key={name}
              rank={rank}
              name={name}
              own={name === "林小溪" ? "你" : undefined}
              portrait={rank === 1 ? <img src="/strivane/characters/lumo-celebrate.svg" alt="" /> : name[0]}
            >
              {xp} <small>XP</small>
            </RankRow>
          ))}
        </RankTable>
      </Columns>
    </Page>
  );
}

function Portfolio() {
  // The three holdings share one template, and the index makes the difference. `index - 1` gives
  // the trends -1, 0 and 1, so a fall, a standstill and a rise are all on show. The text has just
  // two forms: the loss for index 0 and the gain for the others. The gain fits the row's figures,
  // as $368.64 less the cost of $361.20 is $7.44. `Amount` gets its trend apart from its text, so
  // the sign of one has to be kept in line with the other by hand.
  return (
    <Page>
      <PageHeading eyebrow="PORTFOLIO" title="投资组合" right={<Tag tone="purple">教学模拟</Tag>} />
      <Columns widths="400px 1fr" sticky="first">
        <div className="stack">
          <div className="ends">
            <span className="row">
              <strong className="secondary">公开参考报价 · USD</strong> <Tag>非实时</Tag>
            </span>
            <span className="row">
              <IconButton label="刷新" icon={{ sign: "↻" }} /> <IconButton label="说明" icon={{ sign: "?" }} />
            </span>
          </div>
          <InkPanel>
            <KeyFigure label="模拟账户总资产" value="$1,284.60" size="account" />
            <p className="secondary">
              模拟浮动盈亏 <Amount trend={24}>+$24.18</Amount>
            </p>
            <p className="note">持仓按公开参考报价估值 · 现金与交易仍为虚拟模拟</p>
          </InkPanel>
          <Button to="/market">
            <Icon name="plus" /> 模拟买入美股 / 期权 / 加密资产
          </Button>
          <Button to="/market" variant="secondary">
            期权模拟买卖 · 同一账户
          </Button>
          <Details summary="账户明细与任务赠款">
            <p className="secondary">暂无赠款。</p>
          </Details>
        </div>
        <Section title="我的资产" right="SIM_USD · 公开报价参考估值">
          <ul>
            {["AAPL", "NVDA", "BTC"].map((symbol, index) => (
              <ListRow
                key={symbol}
                avatar={symbol[0]}
                title={symbol}
                detail="Apple Inc."
                figure="$368.64"
                change={<Amount trend={index - 1}>{index ? "模拟浮动 +$7.44" : "模拟浮动 −$4.35"}</Amount>}
                action={<Button variant="text">模拟卖出</Button>}
              >
                2 股 · 持仓成本 $361.20
                <br />
                日终收盘 · 非实时 · 报价日期：2025-05-16
              </ListRow>
            ))}
          </ul>
        </Section>
      </Columns>
    </Page>
  );
}

function Lab() {
  // The results are literals and don't follow the inputs, which all show the same "95". They agree
  // with the payoff in the calculation sample at its starting price of 103: a net result of $300,
  // break-even at $100 and limits of $500 either way. The field labels double as keys, so each
  // must occur once.
  return (
    <Page>
      <PageHeading title="期权盈亏实验室" subtitle="输入合约参数，即时计算到期盈亏" back={<PageBackLink />} />
      <Details summary="更多功能">…</Details>
      <Section title="到期盈亏">
        <Columns widths="400px 1fr" sticky="second">
          <div className="stack">
            <SelectField
              label="策略"
              value="bull"
              onChange={nothing}
              options={[{ value: "bull", label: "牛市看涨价差" }]}
            />
            <InputList>
              {["买入腿行权价 ($)", "买入腿支付权利金 ($/股)", "到期标的价格 ($)", "合约数量"].map((label) => (
                <TextField key={label} label={label} inputMode="decimal" value="95" onChange={nothing} />
              ))}
            </InputList>
          </div>
          <div className="stack">
            <FigureCard title="到期盈亏" kicker="组合净盈亏（美元）">
              <PayoffDrawing />
            </FigureCard>
            <ResultList>
              <Metric label="该到期价格下净盈亏">
                <Amount trend={300}>$300.00</Amount> <small>/ 组合</small>
              </Metric>
              <Metric label="盈亏平衡价">$100.00</Metric>
              <Metric label="最大损失">
                <Amount trend={-500}>−$500.00</Amount>
              </Metric>
              <Metric label="最大收益">
                <Amount trend={500}>$500.00</Amount>
              </Metric>
            </ResultList>
            <Details summary="计算说明">…</Details>
          </div>
        </Columns>
      </Section>
    </Page>
  );
}

function Records() {
  // The two entries show both forms that `action` takes: a button where there is something to
  // open, and a plain string where there is only a remark. `tags` likewise takes one tag or a
  // fragment of several. The numbers in the first entry hang together: a premium that rises from 5
  // to 6 moves the break-even by 1, and the largest loss by 1 * 100 for each contract.
  return (
    <Page>
      <Columns widths="320px 1fr" sticky="first">
        <div className="stack">
          <PageHeading eyebrow="PRACTICE RECORDS" title="练习记录" back={<PageBackLink />} />
          <p className="note">统一查找当前学习空间的教学结果、工具计算和期权日志。</p>
          <SelectField
            label="记录来源"
            value="all"
            onChange={nothing}
            options={[{ value: "all", label: "全部本机来源" }]}
          />
          <TextField label="搜索记录" icon="search" value="" onChange={nothing} placeholder="目标、课程或关键词" />
        </div>
        <>
          <p className="secondary">找到 24 条记录，当前学习空间本机共 24 条。</p>
          <RecordEntry
            tags={
              <>
                <Tag>教学结果库 · 此设备版本</Tag> <Tag tone="purple">v2</Tag>
              </>
            }
            date="2025/5/16 20:14"
            title="核对盈亏平衡、最大损失和合约乘数"
            action={<Button variant="quiet">查看本版教学输入与结果</Button>}
          >
            课程来源：28 天期权投教路径
            <br />
            把权利金从 5 改成 6 之后，盈亏平衡跟着上移 1，最大损失每组多 100。
          </RecordEntry>
          <RecordEntry
            tags={<Tag>本机工具历史</Tag>}
            date="2025/5/12 08:31"
            title="形态识别 · 上升三角"
            action="旧版摘要 · 未保留完整参数"
          >
            识别到 1 处形态；失效条件：收盘跌破支撑线。
          </RecordEntry>
        </>
      </Columns>
    </Page>
  );
}

function SettingsList() {
  // Slicing the same four rows from the group's index gives groups of 4, 3, 2 and 1 rows, so long
  // and short groups, down to a single row, can be compared. A fifth title would get an empty
  // group, since slicing past the end returns an empty array. Row names repeat between groups, but
  // keys need to be unique only among siblings.
  return (
    <Page>
      <PageHeading title="账号设置" back={<PageBackLink />} />
      <div className="settings-groups">
        {["偏好设置", "条款与隐私", "帮助", "账户"].map((title, index) => (
          <SettingsGroup key={title} title={title}>
            {["外观", "语言", "货币", "通知"].slice(index).map((row) => (
              <SettingsRow key={row} icon="settings" to="/account/settings/theme">
                {row}
              </SettingsRow>
            ))}
          </SettingsGroup>
        ))}
      </div>
    </Page>
  );
}

function Home() {
  // The three nodes take one status each, in the order a learner passes them: completed, current,
  // locked. Only the current one carries a flag.
  return (
    <Page>
      <Columns widths="440px 520px" sticky="first">
        <TallPanel art="learning-hero" phoneArt="learning-hero">
          <h1>28 天期权投教路径</h1>
          <p className="secondary row">
            查看所有课程 <Icon name="chevronDown" size={20} />
          </p>
        </TallPanel>
        <div className="sample-path">
          <p className="secondary">
            天
            <br />
            <DayNumeral day={1} begun />
          </p>
          <PathNode status="completed" title="期权是什么：一份有期限的选择权" caption="第 1 天 · 第 1 小节" />
          <PathNode status="current" title="买方付权利金，换来什么" caption="第 1 天 · 第 2 小节" flag="继续学习" />
          <PathNode status="locked" title="练习与复盘" caption="第 1 天 · 第 3 小节" />
        </div>
      </Columns>
    </Page>
  );
}

function Tools() {
  // The picture names are plain strings here, both for the panel and for the cards, and the cards
  // lead to different tools. The record button uses the plain variant and has only an icon, so its
  // `label` is the one text that tells what it is for.
  return (
    <Page>
      <HeroPanel picture="panel-analysis" action={<Button>立即分析</Button>}>
        <h1>图表与期权分析</h1>
        <p className="secondary">从图表和行情出发，理解趋势、波动与期权策略的关系。</p>
      </HeroPanel>
      <Section title="期权实验" right={<IconButton label="记录" icon="calendar" variant="plain" />}>
        <div className="cards">
          <ToolCard to="/price" picture="tool-price-change" title="价格变化实验">
            观察价格、时间与隐含波动率变化下的理论盈亏
          </ToolCard>
          <ToolCard to="/payoff" picture="tool-payoff" title="盈亏沙盘">
            查看不同策略的到期盈亏和最大损失
          </ToolCard>
        </div>
      </Section>
    </Page>
  );
}

function Reading() {
  // The text, the facts and the drawing tell one example and must change together: strike 100 plus
  // premium 5 gives the break-even of 105, and below 100 the loss stays at 5. The switch between
  // call and put is held at "call", which is also the only case that the drawing shows.
  return (
    <Page width="lesson">
      <Columns widths="560px 1fr">
        <TallPanel art="panel-lesson" tone="cloth">
          <p className="eyebrow">情景例子 · 4 / 5</p>
          <h2 className="prompt">情景例子</h2>
          <p className="lesson-copy">
            你为一张看涨期权付出 5 美元权利金，行权价是 100 美元。到期时标的低于 100 美元，最多损失这 5 美元；高于 105
            美元，才开始有净盈利。
          </p>
        </TallPanel>
        <>
          <FigureCard
            kicker="合成纸面示例 · 净盈亏（美元/单位）· 仅看到期"
            title="到期盈亏示意"
            facts={
              <>
                <span>
                  行权价 <strong>$100</strong>
                </span>
                <span>
                  权利金 <strong>$5/单位</strong>
                </span>
                <span>
                  盈亏平衡 <strong>$105</strong>
                </span>
              </>
            }
          >
            <Segmented
              label="选择期权类型"
              value="call"
              onChange={nothing}
              options={[
                { value: "call", label: "买入 Call" },
                { value: "put", label: "买入 Put" },
              ]}
            />
            <PayoffDrawing />
          </FigureCard>
          <StickyActions label="本页学习操作">
            <Button>继续阅读</Button>
            <Button variant="text">上一步</Button>
          </StickyActions>
        </>
      </Columns>
    </Page>
  );
}

/** A bought call: the line that everything in the house follows. */
function PayoffDrawing() {
  // Both axes use 4.8 units per dollar, so 24 units are $5, the distance between grid lines. Zero
  // profit lies at y = 132 and the strike of $100 at x = 168. The loss of $5 puts the flat part at
  // 132 + 24 = 156. From the strike the curve climbs one unit up per unit right and meets the zero
  // line at x = 168 + 24 = 192, which is $105. The areas share these corners, so moving a point
  // means moving it in each path. SVG paints in document order: the areas come first to keep the
  // lines visible on top.
  return (
    <Drawing label="到期价低于 100 美元时亏损 5 美元，高于 105 美元时盈利。" width={320} height={180}>
      {[0, 1, 2, 3, 4].map((row) => (
        <path key={row} className="grid" d={`M36 ${12 + row * 24}H300`} />
      ))}
      <path className="loss" d="M36 132V156H168L192 132Z" />
      <path className="gain" d="M192 132L300 24V132Z" />
      <path className="zero" d="M36 132H300" />
      <path className="break-even" d="M192 12V156" />
      <path className="curve" d="M36 156H168L300 24" />
      <path className="second-curve" d="M36 150H150L290 36" />
      <text x="6" y="136">
        0
      </text>
      <text x="156" y="174">
        $100
      </text>
    </Drawing>
  );
}
