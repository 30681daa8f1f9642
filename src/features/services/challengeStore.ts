import { errorText } from "../../domain/base/errorText";
import type { LearnerWorkspace } from "../../domain/learner/storageKeys";
import { type ChallengeAnswers, type ChallengeQuiz, initialChallengeState } from "../../domain/services/botChallenge";
import { LiveValue } from "../../platform/liveValue";
import { newestLast } from "../../platform/newestLast";
import { isSameWriteStamp, type LocalWriteStamp } from "../../state/localWriteStamp";
import { readLocalPreference, updateLocalPreference } from "../../state/questionnaire/localPreferences";

export interface ChallengeStatus {
  /** As stored. */
  readonly state: ChallengeQuiz;
  /** With those that are still being stored, so that the learner sees each choice at once. */
  readonly answers: ChallengeAnswers;
  /** The first reading has ended, well or not. */
  readonly ready: boolean;
  readonly loaded: boolean;
  /** Why the last reading failed; empty while all is well. */
  readonly readFailure: string;
  /** Why the last change wasn't stored. The learner keeps seeing it while news come in. */
  readonly refusal: string;
  readonly busy: boolean;
}

type Change = (quiz: ChallengeQuiz) => ChallengeQuiz;

/** Holds a learner's bot questionnaire, in step with storage, other tabs and other devices. */
export class ChallengeStore {
  readonly #workspace: LearnerWorkspace;
  readonly #getLocalWriteStamp: () => LocalWriteStamp;
  readonly #live = new LiveValue<ChallengeStatus>({
    state: initialChallengeState(),
    answers: {},
    ready: false,
    loaded: false,
    readFailure: "",
    refusal: "",
    busy: false,
  });
  /** What the next write has to expect. */
  #base: { revision: number; stamp: LocalWriteStamp };
  /** Readings and writes take turns, so that quick taps all count. */
  #turn: Promise<unknown> = Promise.resolve();
  /** What the record will be once all changes are stored. */
  #expected = initialChallengeState();
  #waiting = 0;
  #refusals = 0;

  constructor(workspace: LearnerWorkspace, getLocalWriteStamp: () => LocalWriteStamp) {
    this.#workspace = workspace;
    this.#getLocalWriteStamp = getLocalWriteStamp;
    this.#base = { revision: 0, stamp: getLocalWriteStamp() };
  }

  readonly get = () => this.#live.get();
  readonly subscribe = (listener: () => void) => this.#live.subscribe(listener);

  readonly load = newestLast(() => this.#inTurn(() => this.#read()));

  readonly retry = (): Promise<void> => {
    this.#set({ refusal: "" });
    return this.load();
  };

  /** Says no when the change wasn't stored. Changes that were to follow it then aren't either: they built on it. */
  readonly setState = (next: ChallengeQuiz | Change): Promise<boolean> => {
    const change = typeof next === "function" ? next : () => next;
    const refusals = this.#refusals;
    this.#waiting += 1;
    this.#expect(change);
    return this.#inTurn(async () => {
      const isStored = refusals === this.#refusals && (await this.#write(change));
      this.#waiting -= 1;
      this.#set({});
      return isStored;
    });
  };

  async #write(change: Change): Promise<boolean> {
    // Another cycle of the paper account leaves the answers as they are.
    if (!isSameWriteStamp(this.#getLocalWriteStamp(), this.#base.stamp)) await this.#read();
    const { revision, stamp } = this.#base;
    try {
      const saved = await updateLocalPreference(this.#workspace, "challenge", revision, stamp, change);
      this.#base = { revision: saved.revision, stamp };
      this.#set({ state: saved.aux, refusal: "" });
      return true;
    } catch (error) {
      this.#refusals += 1;
      this.#set({ refusal: errorText(error, "问卷尚未保存，请重试。") });
      // The learner repeats the tap on what another page has made of it.
      await this.#read();
      return false;
    }
  }

  async #read(): Promise<void> {
    const stamp = this.#getLocalWriteStamp();
    try {
      const { aux: state, revision } = await readLocalPreference(this.#workspace, "challenge");
      if (!isSameWriteStamp(this.#getLocalWriteStamp(), stamp))
        throw new Error("学习空间已重置或恢复，旧读取未采用，请重新读取偏好。");
      this.#base = { revision, stamp };
      this.#set({ state, loaded: true, readFailure: "" });
    } catch (error) {
      this.#set({ readFailure: errorText(error, "暂时无法读取本机问卷。") });
    } finally {
      this.#set({ ready: true });
    }
  }

  #expect(change: Change): void {
    try {
      this.#expected = change(this.#expected);
    } catch {
      // The write will say why.
    }
    this.#set({});
  }

  #set(change: Partial<ChallengeStatus>): void {
    const next = { ...this.get(), ...change };
    if (this.#waiting === 0) this.#expected = next.state;
    this.#live.set({ ...next, answers: this.#expected.answers, busy: this.#waiting > 0 });
  }

  #inTurn<T>(task: () => Promise<T>): Promise<T> {
    const result = this.#turn.then(task);
    this.#turn = result.catch(() => undefined);
    return result;
  }
}
