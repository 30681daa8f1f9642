const feedbackSounds = ["tap", "correct", "retry", "complete", "order", "reward"] as const;
export type FeedbackSound = (typeof feedbackSounds)[number];

/** A sound that comes later than this belongs to nothing any more. */
const cuePatience = 350;
const previewPatience = 6000;

let audio: AudioContext | undefined;
const loads = new Map<FeedbackSound, Promise<AudioBuffer>>();
let playing: AudioBufferSourceNode | undefined;
let plays = 0;
let departures = 0;

/** To be called during a press: browsers allow sound only then, and later results find it loaded. */
export function primeFeedbackAudio(): void {
  try {
    audio ??= new AudioContext();
    if (audio.state !== "running") audio.resume().catch(ignore);
    for (const sound of feedbackSounds) load(audio, sound).catch(ignore);
  } catch {
    // Without audio the page stays silent.
  }
}

/**
 * Plays a sound in place of the one that is playing, and tells whether it did. Not every sound arrives in time, and
 * `isWanted` is asked again when it has.
 */
export async function playFeedbackSound(
  sound: FeedbackSound,
  isWanted: () => boolean,
  patience = cuePatience,
): Promise<boolean> {
  if (!audio || document.hidden || !isWanted()) return false;
  stopFeedbackSound();
  const play = plays;
  let timer: number | undefined;
  try {
    const late = new Promise<undefined>((resolve) => {
      timer = window.setTimeout(resolve, patience);
    });
    const isRunning = audio.state === "running" || audio.resume();
    const ready = await Promise.race([Promise.all([load(audio, sound), isRunning]), late]);
    if (!ready || play !== plays || document.hidden || !isWanted()) return false;
    start(audio, ready[0]);
    return true;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}

/** Lets the learner hear a sound, also while sounds are off. */
export function previewFeedbackSound(sound: FeedbackSound, signal: AbortSignal): Promise<boolean> {
  primeFeedbackAudio();
  return playFeedbackSound(sound, () => !signal.aborted, previewPatience);
}

export function stopFeedbackSound(): void {
  plays += 1;
  playing?.stop();
  playing = undefined;
}

/** How often the learner has left the page. What they did before that is not answered any more. */
export function countDepartures(): number {
  return departures;
}

function start(context: AudioContext, buffer: AudioBuffer): void {
  const source = context.createBufferSource();
  source.buffer = buffer;
  source.connect(context.destination);
  source.addEventListener("ended", () => {
    source.disconnect();
    if (playing === source) playing = undefined;
  });
  source.start();
  playing = source;
}

function load(context: AudioContext, sound: FeedbackSound): Promise<AudioBuffer> {
  const known = loads.get(sound);
  if (known) return known;
  const loading = fetchSound(context, sound);
  loads.set(sound, loading);
  // The next press tries again.
  loading.catch(() => loads.delete(sound));
  return loading;
}

async function fetchSound(context: AudioContext, sound: FeedbackSound): Promise<AudioBuffer> {
  const response = await fetch(`/strivane/sounds/${sound}.wav`);
  if (!response.ok) throw new Error("Feedback audio unavailable");
  return context.decodeAudioData(await response.arrayBuffer());
}

function leave(): void {
  departures += 1;
  stopFeedbackSound();
}

function ignore(): void {}

document.addEventListener("visibilitychange", () => document.hidden && leave());
window.addEventListener("pagehide", leave);
