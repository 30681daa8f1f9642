/*
 * Shows the preset that the route's botId names, with its portrait and description in one column
 * and its traits, meters, parameters and tip in the other. An id that no preset has leads to a
 * short page with ways back to the directory. Nothing is stored or started here.
 */
import { useParams } from "react-router";
import { botProfileList } from "../../domain/services/botPresets";
import { BackControl } from "../../ui/navigation/BackControl";
import { Button } from "../../ui/primitives/Button";
import { Columns, Page, Section } from "../../ui/primitives/Page";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { TallPanel } from "../../ui/primitives/Panel";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { BotMeters } from "./BotMeters";
import { BotPresetTip } from "./BotPresetTip";
import { PresetImage } from "./PresetImage";
import "./BotDetails.css";

/** A preset in full. */
export function BotDetails() {
  const translate = useInterfaceText();
  const { botId } = useParams();
  // Searches by id, where BotCard goes by position, because the card's link carries the id:
  // `/bots/${id}`. A missing botId matches nothing either.
  const preset = botProfileList.find(({ id }) => id === botId);
  // Has to come before the preset is taken apart below, which would throw on undefined.
  if (!preset)
    return (
      <Page>
        <PageHeading title="没有此机器人" back={<BackControl to="/bots">返回目录</BackControl>} />
        <Button to="/bots" motion="back">
          {translate("返回目录")}
        </Button>
      </Page>
    );
  // The meters go to BotMeters as positions on its scales. stop and target fill {0} and {1} in the
  // parameter text, so 2 and 4 would read as 止损 2%、止盈 4%.
  const { id, name, description, tags, meters, stop, target } = preset;
  return (
    <Page>
      <Columns widths="400px 1fr" sticky="first">
        <TallPanel art="panel-quiet" phoneArt="band-data">
          <div className="bot-portrait">
            <BackControl to="/bots">返回机器人目录</BackControl>
            <PresetImage priority file={`tarnel-${id}.webp`} alt={name} width={168} height={168} />
          </div>
          <h1>{name}</h1>
          <p className="secondary">{translate(description)}</p>
        </TallPanel>
        <>
          <Section title={translate("预设特征")}>
            <ul className="bot-traits">
              {tags.map((tag) => (
                <li key={tag}>{translate(tag)}</li>
              ))}
            </ul>
          </Section>
          <Section title={translate("交易风格")}>
            <BotMeters meters={meters} />
          </Section>
          <Section title={translate("参考预设的参数说明")}>
            <p>
              {translate(
                "已收录预设材料描述 20/50 周期移动平均线与 ATR，止损 {0}%、止盈 {1}%。这些为展示参数，不是当前 Rex/Maya/Byte 的运行规则，未在此启动该预设策略。",
                stop,
                target,
              )}
            </p>
          </Section>
          <BotPresetTip botId={id} />
          <div className="stack">
            <Button to="/preferences/bots">{translate("编辑 Bot 偏好")}</Button>
            <p className="note">{translate("本机预设说明，不运行机器人或下单。")}</p>
          </div>
        </>
      </Columns>
    </Page>
  );
}
