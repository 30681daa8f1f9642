import { useCallback, useEffect, useRef, useState } from "react";
import { getLeaderboardPhoto, getTotalXpLeaderboard } from "../../cloud/growth/leaderboard";
import { avatarSign } from "../../domain/account/learnerProfile";
import type { ProfilePortrait } from "../../domain/account/portrait";
import { errorText } from "../../domain/base/errorText";
import { type LeaderboardEntry, type TotalXpLeaderboard, unnamedLearner } from "../../domain/growth/leaderboardReply";
import { onReturn } from "../../platform/learnerReturn";
import { stoppable } from "../../platform/stoppable";
import { hear } from "../../platform/windowEvents";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { Button } from "../../ui/primitives/Button";
import { Alert } from "../../ui/primitives/Feedback";
import { PortraitImage } from "../../ui/primitives/PortraitImage";
import { useInterfaceLocale } from "../../ui/text/localTime";
import { RankNote, RankRow, RankTable } from "./RankTable";
import { Status } from "../../ui/primitives/Status";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useShownName } from "../../ui/text/useShownName";

/** The hundred with the most XP, and the learner. */
export function LeaderboardTable({ userId, generation }: { userId: string; generation: number }) {
  const choose = useTextChoice();
  const translate = useInterfaceText();
  const { board, problem, retry } = useLeaderboard(userId, generation);
  if (problem)
    return (
      <Alert>
        {translate(problem)}
        <Button variant="text" onClick={retry}>
          {choose("重试", "Retry")}
        </Button>
      </Alert>
    );
  if (!board) return <Status busy>{choose("正在加载排行榜…", "Loading leaderboard…")}</Status>;
  const { enabled, rows, ownRow } = board;
  return (
    <RankTable
      label={choose("经验值排行榜", "XP leaderboard")}
      heads={[choose("名次", "Rank"), choose("昵称", "Display name"), choose("累计经验值", "Total XP")]}
    >
      {rows.map((row, index) => (
        // Names aren't unique, and nothing else names a learner here.
        <LeaderboardRow key={index} row={row} userId={userId} />
      ))}
      {rows.length === 0 && (
        <RankNote>
          {enabled ? choose("暂无排名", "No rankings yet") : choose("排行榜暂未开放", "Leaderboard unavailable")}
        </RankNote>
      )}
      {ownRow && <LeaderboardRow row={ownRow} userId={userId} />}
    </RankTable>
  );
}

/** Asks again when the account has confirmed new XP, and when the connection is back. The board stays meanwhile. */
function useLeaderboard(userId: string, generation: number) {
  const [found, setFound] = useState<{ board?: TotalXpLeaderboard; problem: string }>({ problem: "" });
  const asking = useRef<AbortController>(undefined);
  const ask = useCallback(async () => {
    asking.current?.abort();
    asking.current = new AbortController();
    const { signal } = asking.current;
    const next = await getTotalXpLeaderboard(userId, signal).then(
      (board) => ({ board, problem: "" }),
      (error: unknown) => ({ problem: errorText(error, "排行榜加载失败。") }),
    );
    if (!signal.aborted) setFound(next);
  }, [userId]);

  useEffect(
    () =>
      stoppable((signal) => {
        void ask();
        signal.addEventListener("abort", () => asking.current?.abort());
        const follow = (confirmed: { ownerId: string; generation: number }) => {
          if (confirmed.ownerId === userId && confirmed.generation === generation) void ask();
        };
        hear("tarnel-learning-xp-confirmed", follow, signal);
        onReturn((to) => to === "network" && void ask(), signal);
      }),
    [ask, userId, generation],
  );
  const retry = () => {
    setFound({ problem: "" });
    void ask();
  };
  return { ...found, retry };
}

function LeaderboardRow({ row, userId }: { row: LeaderboardEntry; userId: string }) {
  const choose = useTextChoice();
  const translate = useInterfaceText();
  const locale = useInterfaceLocale();
  const { rank, alias, xp, self, avatar, portrait } = row;
  const showName = useShownName();
  const name = alias === unnamedLearner ? translate(alias) : showName(alias);
  const sign = avatarSign(avatar, name);
  return (
    <RankRow
      rank={rank}
      name={name}
      own={self ? choose("你", "You") : undefined}
      portrait={
        portrait?.kind === "photo" ? (
          <LeaderboardPhoto key={portrait.key} photoKey={portrait.key} userId={userId} sign={sign} />
        ) : portrait ? (
          <PortraitImage portrait={portrait} />
        ) : (
          sign
        )
      }
    >
      {xp.toLocaleString(locale)} <small>XP</small>
    </RankRow>
  );
}

type LeaderboardPhotoProps = { photoKey: string; userId: string; sign: string };

/** Fetched once its row comes into view. The learner's sign stands there until then, and where no photo comes. */
function LeaderboardPhoto({ photoKey, userId, sign }: LeaderboardPhotoProps) {
  const place = useRef<HTMLSpanElement>(null);
  const [photo, setPhoto] = useState<ProfilePortrait | null>(null);
  useEffect(
    () =>
      stoppable((signal) => {
        const fetchPhoto = () =>
          getLeaderboardPhoto(userId, photoKey, signal).then(
            (found) => !signal.aborted && setPhoto(found),
            () => undefined,
          );
        const view = new IntersectionObserver(([entry]) => {
          if (!entry?.isIntersecting) return;
          view.disconnect();
          void fetchPhoto();
        });
        if (place.current) view.observe(place.current);
        signal.addEventListener("abort", () => view.disconnect());
      }),
    [photoKey, userId],
  );
  return photo ? <PortraitImage portrait={photo} /> : <span ref={place}>{sign}</span>;
}
