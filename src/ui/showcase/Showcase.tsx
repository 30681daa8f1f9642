/*
 * Lays out the shared primitives side by side, with a switch for theme and one for reading size on
 * top to view them all under either. `Showcase` holds those two settings and stacks the groups; a
 * group that has something to operate keeps its own state, so trying one leaves the others alone.
 * Most figures and states are literals chosen to show a certain look, not results of a rule. One
 * child throws on purpose and relies on the boundary around it. The calculation sample is reused
 * as a whole.
 */
import { type ReactNode, useState } from "react";
import { Facts } from "../primitives/Facts";
import { Calculation } from "./Calculation";
import { useDeviceSetting, writeDeviceSetting } from "../device/settingsPreferences";
import { Icon, iconNames } from "../icons/Icon";
import { Amount } from "../primitives/Amount";
import { Button } from "../primitives/Button";
import { Card } from "../primitives/Card";
import { Checkbox } from "../primitives/Checkbox";
import { Chips } from "../primitives/Chips";
import { ChoiceCard, ChoiceList } from "../primitives/ChoiceCard";
import { CodeField } from "../primitives/CodeField";
import { Confirmation } from "../primitives/Confirmation";
import { DataTable } from "../primitives/DataTable";
import { Details } from "../primitives/Details";
import { Dialog } from "../primitives/Dialog";
import { Drawing } from "../primitives/Drawing";
import { Drop } from "../primitives/Drop";
import { EmptyState } from "../primitives/EmptyState";
import { Alert, Feedback } from "../primitives/Feedback";
import { ChartCard, FigureCard } from "../primitives/FigureCard";
import { InputList, MatchList } from "../primitives/FieldLists";
import { KeyFigure } from "../primitives/KeyFigure";
import { IconButton } from "../primitives/IconButton";
import { LazyPageBoundary } from "../primitives/LazyPageBoundary";
import { ListRow } from "../primitives/ListRow";
import { Metric, MetricList } from "../primitives/MetricList";
import { Notice } from "../primitives/Notice";
import { PageBackLink } from "../primitives/PageBackLink";
import { PageHeading } from "../primitives/PageHeading";
import { Columns, Page } from "../primitives/Page";
import { HeroPanel, InkPanel, TallPanel } from "../primitives/Panel";
import { DayNumeral, PathNode } from "../primitives/PathNode";
import { Popover } from "../primitives/Popover";
import { ProgressTrack } from "../primitives/ProgressTrack";
import { RadioList } from "../primitives/RadioList";
import { RecordEntry } from "../primitives/RecordEntry";
import { Segmented } from "../primitives/Segmented";
import { SelectField } from "../primitives/SelectField";
import { SettingsGroup, SettingsRow } from "../primitives/SettingsRow";
import { Slider } from "../primitives/Slider";
import { StatCard, StatRow } from "../primitives/StatCard";
import { Status } from "../primitives/Status";
import { StudyDay, StudyMonth, WeekStrip } from "../primitives/StudyDays";
import { Switch } from "../primitives/Switch";
import { Tabs } from "../primitives/Tabs";
import { Tag } from "../primitives/Tag";
import { TextArea } from "../primitives/TextArea";
import { TextField } from "../primitives/TextField";

/** Every primitive in every state, on one page. */
export function Showcase() {
  // The theme is a setting of the device, not state of this page: it is read through the hook and
  // changed with `writeDeviceSetting`. There is no local copy, so the choice shown depends on the
  // hook delivering the written value.
  const theme = useDeviceSetting("theme");
  // Only marks the chosen option. What changes the text is the attribute set in the handler below.
  const [size, setSize] = useState("standard");
  // The groups inside the div bring one section each, except `Fields` and `Answers`, which return
  // a fragment with two. Their sections thus become direct children of the div, like all the
  // others. `Calculation` and `Panels` stay outside of it, as they consist of whole page blocks
  // with columns of their own rather than of a titled group.
  return (
    <Page>
      <PageHeading
        title="界面组件"
        eyebrow="PRIMITIVES"
        subtitle="每个组件的每种状态"
        back={<PageBackLink to="/learn" />}
        right={<Tag tone="purple">仅开发时可见</Tag>}
      />
      <div className="row">
        <Segmented
          label="外观"
          options={[
            { value: "light", label: "浅色" },
            { value: "dark", label: "深色" },
          ]}
          value={theme}
          onChange={(value) => writeDeviceSetting("theme", value)}
        />
        <Segmented
          label="阅读字号"
          options={[
            { value: "standard", label: "标准" },
            { value: "large", label: "较大" },
          ]}
          value={size}
          onChange={(value) => {
            setSize(value);
            // Sets `data-reading-size` on the root element of the document, which lies outside the
            // tree that React renders here. Style rules can thus reach all content, including what
            // isn't part of this page. React doesn't manage the attribute, so it has to be written
            // next to the state update.
            document.documentElement.dataset["readingSize"] = value;
          }}
        />
      </div>
      <div className="showcase">
        <Buttons />
        <Choosing />
        <Fields />
        <Cards />
        <States />
        <Progress />
        <Rows />
        <Answers />
        <Floating />
        <Days />
        <Path />
        <Settings />
        <Icons />
      </div>
      <Calculation />
      <Panels />
    </Page>
  );
}

/**
 * Gives each section its heading at the same level. `children` are rendered directly in the
 * stacking section without a wrapper, so each one a group passes becomes an item of the stack of
 * its own.
 */
function Group({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section className="stack">
      <h2>{title}</h2>
      {children}
    </section>
  );
}

function Buttons() {
  // `disabled` is shown on a button with `to` as well, because a link has no such attribute in
  // HTML and needs a treatment of its own. The long English label tries out a line break together
  // with an icon. `IconButton` takes its icon in two forms, the name of a drawn one or an object
  // with a text sign, and always gets a label here, since neither form says what the button does.
  return (
    <Group title="按钮与标签">
      <Button>继续学习</Button>
      <Button variant="secondary">复习课程</Button>
      <div className="row">
        <Button variant="dark">深色按钮</Button>
        <Button variant="text">文字按钮</Button>
        <Button disabled>检查答案</Button>
        <Button to="/learn" disabled>
          停用链接
        </Button>
        <Button busy>正在处理…</Button>
        <Button variant="quiet">恢复原输入与结果</Button>
        <Button variant="text" disabled>
          上一步
        </Button>
      </div>
      <Button to="/learn">
        A long English label that needs two lines on a narrow phone <Icon name="arrow" />
      </Button>
      <div className="row">
        <Tag>非实时</Tag>
        <Tag tone="green">模拟账户</Tag>
        <Tag tone="amber">关键风险检查</Tag>
        <Tag tone="purple">教学模拟</Tag>
      </div>
      <div className="row">
        <IconButton label="刷新" icon={{ sign: "↻" }} />
        <IconButton label="说明" icon={{ sign: "?" }} />
        <IconButton label="设置" icon="settings" variant="plain" />
        <IconButton label="停用" icon="calendar" disabled />
        <IconButton label="前往" icon="arrow" variant="primary" to="/learn" />
      </div>
    </Group>
  );
}

function Choosing() {
  // Each of these starts with a value that occurs among the options of its control. They are plain
  // strings, so a misspelt one would compile and leave no option selected.
  const [chip, setChip] = useState("all");
  const [view, setView] = useState("up");
  const [tab, setTab] = useState("main");
  // The two switches start on opposite sides, so both looks are visible without a click.
  const [haptics, setHaptics] = useState(true);
  const [reminder, setReminder] = useState(false);
  const [checked, setChecked] = useState(true);
  // `Tabs` gets only the content of the current tab as its child, chosen here by `tab`; with a
  // third option, the test for "main" would give it the text of the second. The switch that can't
  // be used is checked and has an empty handler, so it keeps its position whatever happens.
  return (
    <Group title="选择与切换">
      <Chips
        label="资产种类"
        options={[
          { value: "all", label: "全部" },
          { value: "stock", label: "股票" },
          { value: "option", label: "期权" },
          { value: "crypto", label: "加密资产" },
        ]}
        value={chip}
        onChange={setChip}
      />
      <Segmented
        label="方向"
        options={[
          { value: "up", label: "看涨" },
          { value: "flat", label: "横盘" },
          { value: "down", label: "看跌" },
        ]}
        value={view}
        onChange={setView}
      />
      <Tabs
        label="课程类别"
        options={[
          { value: "main", label: "主路径" },
          { value: "mini", label: "微课程" },
        ]}
        value={tab}
        onChange={setTab}
      >
        <p className="secondary">{tab === "main" ? "主路径的课程" : "微课程的课程"}</p>
      </Tabs>
      <div>
        <Switch label="触感反馈" checked={haptics} onChange={setHaptics} />
        <Switch label="每日学习提醒" checked={reminder} onChange={setReminder} />
        <Switch label="不可用的开关" checked disabled onChange={() => {}} />
      </div>
      <Checkbox checked={checked} onChange={setChecked}>
        我已了解，离开后未检查的答案不计分。
      </Checkbox>
    </Group>
  );
}

function Fields() {
  // Kept as text, not as a number, so that what is typed survives as it is: "185.00" would turn
  // into 185 and lose its zeros, and a half-typed "185." could not be shown.
  const [strike, setStrike] = useState("185.00");
  // A number, unlike the strike, because a slider yields positions and no half-typed text. The
  // percent sign is added only in `valueText`.
  const [volatility, setVolatility] = useState(32);
  // Empty matches the first entry of `meanings`, the prompt to choose, so the lists bound to this
  // start out unanswered.
  const [meaning, setMeaning] = useState("");
  const [note, setNote] = useState("把权利金从 5 改成 6 之后，盈亏平衡跟着上移 1。");
  // Deliberately shorter than a full code, so that filled and empty places can be seen together.
  const [code, setCode] = useState("482");
  const [currency, setCurrency] = useState("USD");
  // The prompt is an ordinary option with an empty value. It can therefore be picked again, which
  // takes a choice back.
  const meanings = [
    { value: "", label: "选择解释" },
    { value: "strike", label: "合约约定的买入或卖出价格" },
  ];
  // Spread into four text fields, which therefore share one state: typing in any of them changes
  // all. `as const` keeps `inputMode` at the literal type "decimal"; without it the type would
  // widen to string, which a property limited to certain modes doesn't accept. Attributes written
  // beside the spread, such as `error`, add to it.
  const price = { inputMode: "decimal", value: strike, onChange: setStrike } as const;
  // The error messages are passed as fixed texts and not worked out from the values, so the
  // message under the contract count stays even when a whole number is typed. Fields with an empty
  // handler keep their value and show one state: an error, a password, an empty search, a disabled
  // field. Three of the lists share `meaning` and change together, while the first one in the
  // match list is held at "strike" to show an answered one.
  return (
    <>
      <Group title="表单">
        <TextField label="行权价" after="美元" help="合成练习数据，可自由修改。" {...price} />
        <TextField
          label="买入数量"
          after="股"
          inputMode="numeric"
          value="1.5"
          onChange={() => {}}
          error="请输入大于 0 的整数数量。"
        />
        <TextField
          label="密码"
          type="password"
          value="twelve chars"
          onChange={() => {}}
          after={<Button variant="text">显示密码</Button>}
        />
        <TextField label="搜索记录" icon="search" value="" onChange={() => {}} placeholder="目标、课程或关键词" />
        <TextField label="不可用" value="linxi@example.com" onChange={() => {}} disabled />
        <Slider
          label="隐含波动率"
          min={0}
          max={80}
          value={volatility}
          valueText={`${volatility}%`}
          onChange={setVolatility}
        />
        <SelectField label="解释" options={meanings} value={meaning} onChange={setMeaning} />
        <TextArea label="复盘" value={note} onChange={setNote} maxLength={200} />
        <CodeField label="验证码" value={code} onChange={setCode} />
      </Group>
      <Group title="输入列表与匹配">
        <InputList>
          <TextField label="买入腿行权价 ($)" {...price} />
          <TextField label="Premium paid for the long leg, per share ($)" {...price} />
          <TextField label="合约数量" {...price} error="请输入整数。" />
          <SelectField label="寿命假设" options={meanings} value={meaning} onChange={setMeaning} />
        </InputList>
        <MatchList>
          <SelectField label="行权价" options={meanings} value="strike" onChange={setMeaning} />
          <SelectField label="标的" options={meanings} value={meaning} onChange={setMeaning} />
        </MatchList>
        <RadioList
          label="偏好货币"
          options={[
            { value: "CNY", label: "人民币", note: "（CNY）" },
            { value: "USD", label: "美元", note: "（USD）" },
          ]}
          value={currency}
          onChange={setCurrency}
        />
      </Group>
    </>
  );
}

function Cards() {
  // The cards come in the tones quiet, default and notice. Tags, amounts and buttons that are
  // shown elsewhere on the ordinary background are repeated inside `InkPanel`, because there they
  // have to be legible on the panel's own surface. A change to their colours needs a look at both
  // places.
  return (
    <Group title="卡片">
      <Card tone="quiet">
        <h3>模拟账户说明</h3>
        <p>使用参考报价模拟成交，只更新本机虚拟资金和持仓。</p>
      </Card>
      <Card>
        <h3>本课完成条件</h3>
        <p>测验正确率 67% / 要求 80% · 风险关键题 待通过</p>
      </Card>
      <Card tone="notice">
        <h3>内容状态说明</h3>
        <p>已发布课节开放学习，其余内容将逐步上线。</p>
      </Card>
      <StatRow>
        <StatCard label="学习连胜" value="12 天" />
        <StatCard label="累计经验" value="1,240" />
      </StatRow>
      <InkPanel>
        <h2>模拟账户</h2>
        <p className="secondary">持仓按公开参考报价估值</p>
        <div className="row">
          <Tag tone="green">已登录</Tag>
          <Tag tone="amber">关键风险检查</Tag>
          <Tag>非实时</Tag>
          <Amount trend={-4}>−$4.35</Amount>
          <Amount trend={4}>+$24.18</Amount>
        </div>
        <Button>立即分析</Button> <Button variant="secondary">复习</Button> <Button variant="text">更换头像</Button>
      </InkPanel>
    </Group>
  );
}

function States() {
  // The status line appears twice, busy and at rest, as the two differ. `LazyPageBoundary` has to
  // enclose `Broken` directly: an error thrown while rendering goes up to the nearest boundary,
  // and everything below that is replaced. Placed further up, the boundary would take other
  // examples along; without one, React would remove the whole page. The constant `resetKey` gives
  // it no change to react to, so the failed state stays in view.
  return (
    <Group title="状态">
      <Alert>
        学习进度未保存。请保留此页面，恢复存储后重试。<Button variant="text">重试保存进度</Button>
      </Alert>
      <Status busy>正在打开页面…</Status>
      <Status>学习进度已保存到本机。</Status>
      <div className="showcase-still">
        <Notice tone="done">模拟买入已记录 · 现金与持仓已同步</Notice>
      </div>
      <EmptyState icon="portfolio" title="暂时还没有持仓">
        <p>先查看资产，再用虚拟资金进行学习模拟。</p>
        <Button variant="secondary">浏览资产</Button>
      </EmptyState>
      <LazyPageBoundary resetKey="still">
        <Broken />
      </LazyPageBoundary>
    </Group>
  );
}

/**
 * The return type is needed. For a function declaration that only throws, TypeScript infers void,
 * and JSX doesn't accept a component that returns void.
 */
function Broken(): ReactNode {
  // Thrown on every render, so a retry ends in the same state. React also reports caught errors to
  // the console, and this message there is expected.
  throw new Error("This page shows what a missing module looks like.");
}

function Progress() {
  // The second track has two values, 4 reached and 6 ahead, out of 9; `ahead` is the larger, so
  // there is a stretch between them to see. The light track sits in the dark panel it is meant
  // for. In the small chart the line goes from y = 100 to y = 20, which is a rise, since y grows
  // downwards in SVG. Each table row has to supply as many cells as there are columns: the row
  // heading and three figures make four. For an unlimited profit only the direction is known, so
  // `trend` is simply 1.
  return (
    <Group title="进度与数值">
      <ProgressTrack value={1} max={3} label="当日进度" />
      <ProgressTrack value={4} ahead={6} max={9} label="云端学习进度" />
      <InkPanel>
        <ProgressTrack value={60} max={100} light label="已保存学习进度" />
      </InkPanel>
      <KeyFigure label="公开参考行情 · USD" value="$184.32" size="price">
        <Amount trend={1.86}>+1.86% 参考变化</Amount>
        日终收盘 · 报价日期：2025-05-16
      </KeyFigure>
      <ChartCard
        title="同源日 K 线"
        right={<Tag>日终 · 非实时</Tag>}
        facts={
          <span>
            最新点 <strong>$184.32</strong> 2025-05-16
          </span>
        }
      >
        <svg viewBox="0 0 320 120" role="img" aria-label="价格上升">
          <path d="M10 100L90 70L170 80L310 20" stroke="#6258ed" strokeWidth="3" fill="none" />
        </svg>
      </ChartCard>
      <Facts>
        <Metric label="模拟价格">$184.32</Metric>
        <Metric label="成交金额">$368.64</Metric>
      </Facts>
      <MetricList>
        <Metric label="盈亏平衡">$190.20</Metric>
        <Metric label="最大盈利">
          <Amount trend={1}>理论上无上限</Amount>
        </Metric>
        <Metric label="最大损失">
          <Amount trend={-520}>−$520.00</Amount>
        </Metric>
      </MetricList>
      <DataTable label="策略比较" columns={["策略", "盈亏平衡", "最大盈利", "最大损失"]}>
        {["备兑看涨", "牛市价差", "领口"].map((name) => (
          <tr key={name}>
            <th scope="row">{name}</th>
            <td>$95.00</td>
            <td>
              <Amount trend={15}>$15.00</Amount>
            </td>
            <td>
              <Amount trend={-95}>−$95.00</Amount>
            </td>
          </tr>
        ))}
      </DataTable>
    </Group>
  );
}

function Rows() {
  // The two rows mark the range of `ListRow`: a minimal one with a drop as avatar, and a full one
  // with a letter, a change, a link and extra lines. The full row has a target of its own and also
  // an action that leads elsewhere, so the two must remain separate links. `Details` is shown
  // closed and, with `open`, unfolded from the start.
  return (
    <Group title="列表与明细">
      <ul>
        <ListRow avatar={<Drop tone="green">$</Drop>} title="现金" detail="可用模拟现金" figure="$431.70" />
        <ListRow
          avatar="A"
          title="AAPL"
          detail="Apple Inc."
          figure="$368.64"
          to="/asset/AAPL"
          change={<Amount trend={7}>模拟浮动 +$7.44</Amount>}
          action={
            <Button variant="text" to="/paper-order">
              模拟卖出
            </Button>
          }
        >
          2 股 · 持仓成本 $361.20
          <br />
          日终收盘 · 非实时 · 报价日期：2025-05-16
        </ListRow>
      </ul>
      <Details summary="账户明细与任务赠款">
        <MetricList>
          <Metric label="任务赠款">$20.00</Metric>
        </MetricList>
      </Details>
      <Details summary="计算说明" open>
        <p className="secondary">按到期内在价值计算，不含手续费。</p>
      </Details>
    </Group>
  );
}

function Answers() {
  // These are not questions to be answered: several cards of a list are chosen at once, so that
  // the states can be compared. `chosen` and `verdict` are independent, which is why a chosen card
  // appears both without a verdict, before checking, and with one. The second list uses the tiles
  // layout, meant for short texts, and adds the wrong and the disabled card. Between them the two
  // groups show all three verdicts that `Feedback` gets here: right, waiting and wrong.
  return (
    <>
      <Group title="答案">
        <ChoiceList label="答案">
          <ChoiceCard chosen={false}>必须按行权价买入标的的义务</ChoiceCard>
          <ChoiceCard chosen>向卖方收取权利金的权利</ChoiceCard>
          <ChoiceCard chosen verdict="right">
            按行权价买入标的的权利
          </ChoiceCard>
          <ChoiceCard chosen={false} sign="🌱">
            还不熟悉
          </ChoiceCard>
          <ChoiceCard chosen sign="Δ">
            能说明合约要素和买卖双方的权利义务
          </ChoiceCard>
        </ChoiceList>
        <Feedback verdict="right">
          <strong>回答正确。</strong>太棒了！买方付出权利金，得到的是权利，不是义务。
        </Feedback>
      </Group>
      <Group title="短答案">
        <ChoiceList label="答案" layout="tiles">
          <ChoiceCard chosen verdict="wrong">
            行权并买入标的
          </ChoiceCard>
          <ChoiceCard chosen={false}>放弃行权</ChoiceCard>
          <ChoiceCard chosen>要求退回权利金</ChoiceCard>
          <ChoiceCard chosen={false} disabled>
            补交保证金
          </ChoiceCard>
        </ChoiceList>
        <Feedback verdict="waiting">本机预览：回答正确，等待云端确认。</Feedback>
        <Feedback verdict="wrong">看跌期权给的是按行权价卖出的权利。市场价更高时，还有必要用它吗？</Feedback>
      </Group>
    </>
  );
}

function Floating() {
  // The dialog starts closed, or it would cover the page as soon as it opens.
  const [open, setOpen] = useState(false);
  // The dialog is mounted only while `open` is true, so each opening starts afresh. Closing it and
  // both of its buttons do the same thing here, though one is labelled as leaving: nothing is
  // left. `Confirmation` and `Popover` are part of the page all the time, without a trigger. The
  // handlers of the confirmation are empty, so going through with it clears nothing.
  return (
    <Group title="对话框与浮层">
      <Button variant="secondary" onClick={() => setOpen(true)}>
        打开对话框
      </Button>
      {open && (
        <Dialog
          title="离开本节课程？"
          onClose={() => setOpen(false)}
          actions={
            <>
              <Button onClick={() => setOpen(false)}>继续学习</Button>
              <Button variant="text" onClick={() => setOpen(false)}>
                离开课程
              </Button>
            </>
          }
        >
          <p>学习进度已保存到本机，下次从这里继续。</p>
        </Dialog>
      )}
      <Confirmation
        acknowledgement="我已了解，清除后不能恢复。"
        confirm="清除本机记录"
        cancel="暂不清除"
        onConfirm={() => {}}
        onCancel={() => {}}
      >
        清除后，这台设备上的学习记录与模拟账户都会重新开始。
      </Confirmation>
      <Popover arrow={100} aria-label="课程详情">
        <div className="ends">
          <Tag tone="purple">学习中</Tag>
          <IconButton label="关闭课程详情" icon={{ sign: "×" }} variant="plain" />
        </div>
        <div>
          <h3>买方付权利金，换来什么</h3>
          <p className="note">第 1 天 · 第 2 小节</p>
        </div>
        <ProgressTrack value={33} max={100} label="已保存学习进度" />
        <Button to="/lesson/1">
          继续学习 <Icon name="arrow" />
        </Button>
      </Popover>
    </Group>
  );
}

function Days() {
  // Day 9 is left out on purpose: it gets the status "protected" and bridges the run from 6 to 16.
  // Days 1, 2 and 5 are plain gaps.
  const studied = [3, 4, 6, 7, 8, 10, 11, 12, 13, 14, 15, 16];
  // The week begins on Monday, and the position in this list is the weekday number used below: 0
  // for Monday up to 6 for Sunday.
  const names = ["一", "二", "三", "四", "五", "六", "日"];
  // The month begins on a Thursday, which fixes two numbers that must change together. `blanks`
  // skips Monday to Wednesday, and `(day + 2) % 7` gives 3 for day 1, 0 for day 5 and 4 for day
  // 16. Today is the literal 16 and not read from the clock, so the page looks the same whenever
  // it is opened. That is a Friday, in line with index 4 in the week strip. `future` starts after
  // 16, so no day is both. `padStart` turns 9 into "09", as an ISO date requires.
  return (
    <Group title="学习日历">
      <WeekStrip
        label="本周学习"
        days={names.map((name, index) => ({
          name: `周${name}`,
          title: index < 4 ? "已完成学习" : "暂无完成记录",
          studied: index < 4,
          today: index === 4,
        }))}
      />
      <StudyMonth label="2026年1月学习记录" weekdays={names} blanks={3}>
        {Array.from({ length: 31 }, (_, index) => index + 1).map((day) => (
          <StudyDay
            key={day}
            date={`2026-01-${String(day).padStart(2, "0")}`}
            day={day}
            weekday={(day + 2) % 7}
            label={`1月${day}日`}
            status={day === 9 ? "protected" : studied.includes(day) ? "studied" : undefined}
            today={day === 16}
            future={day > 16}
          />
        ))}
      </StudyMonth>
    </Group>
  );
}

function Path() {
  // The cord is drawn in a box of 100 by 100 that `preserveAspectRatio="none"` stretches to any
  // shape, so x = 50 stays in the middle and the line spans the full height however tall the nodes
  // get. It is mere decoration and hidden from screen readers. It comes before the nodes in the
  // document.
  return (
    <Group title="学习路径">
      <div className="ends">
        <DayNumeral day={1} begun />
        <DayNumeral day={2} begun={false} />
      </div>
      <div className="showcase-path">
        <svg aria-hidden="true" viewBox="0 0 100 100" preserveAspectRatio="none">
          <path className="path-cord" d="M50 0V100" />
        </svg>
        <PathNode status="completed" title="期权是什么：一份有期限的选择权" caption="第 1 天 · 第 1 小节" />
        <PathNode status="current" title="买方付权利金，换来什么" caption="第 1 天 · 第 2 小节" flag="继续学习" />
        <PathNode status="locked" title="练习与复盘" caption="第 1 天 · 第 3 小节" />
      </div>
    </Group>
  );
}

function Settings() {
  // One row has a `note` besides its text, to be compared with the plain ones. The second group
  // holds a single row, where the first and the last are the same.
  return (
    <Group title="设置">
      <SettingsGroup title="偏好设置">
        <SettingsRow icon="settings" to="/account/settings/theme">
          外观
        </SettingsRow>
        <SettingsRow icon="book" to="/account/settings/language">
          语言
        </SettingsRow>
        <SettingsRow icon="profile" note="迁入游客记录" to="/account">
          游客记录不会自动合并。
        </SettingsRow>
      </SettingsGroup>
      <SettingsGroup title="条款与隐私">
        <SettingsRow icon="shield" to="/help/privacy">
          隐私政策
        </SettingsRow>
      </SettingsGroup>
    </Group>
  );
}

function Panels() {
  // Here the tall panel gets a different picture for phones than for wide screens, so the swap can
  // be seen by narrowing the window. In the drawing the curve climbs from y = 108 to 12 and comes
  // back to 60, half of its rise, which is what the label says in words. The label must follow the
  // path if that changes, as it describes the picture to those who can't see it.
  return (
    <>
      <Columns widths="400px 1fr" sticky="first">
        <TallPanel art="panel-question" phoneArt="learning-hero">
          <h2>你更想先学什么？</h2>
          <p className="secondary">以后随时可以改。</p>
        </TallPanel>
        <div className="stack">
          <FigureCard title="收盘价序列曲线" kicker="示例数据">
            <Drawing label="价格先升后降" width={320} height={120}>
              <path className="grid" d="M12 12H308M12 108H308" />
              <path className="second-curve" d="M12 108L308 40" />
              <path className="curve" d="M12 108L160 12L308 60" />
            </Drawing>
          </FigureCard>
          <RecordEntry
            tags={<Tag tone="purple">v2</Tag>}
            date="2025/5/16 20:14"
            title="核对盈亏平衡、最大损失和合约乘数"
            action={<Button variant="quiet">查看本版教学输入与结果</Button>}
          >
            把权利金从 5 改成 6 之后，盈亏平衡跟着上移 1，最大损失每组多 100。
          </RecordEntry>
        </div>
      </Columns>
      <HeroPanel picture="panel-analysis" action={<Button>立即分析</Button>}>
        <h2>图表与期权分析</h2>
      </HeroPanel>
    </>
  );
}

function Icons() {
  // Goes through the exported list of names, so an icon added there shows up without a change
  // here. The names are the keys, too.
  return (
    <Group title="图标">
      <div className="row">
        {iconNames.map((name) => (
          <Icon key={name} name={name} size={28} />
        ))}
      </div>
    </Group>
  );
}
