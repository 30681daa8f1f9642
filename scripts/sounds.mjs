// `node scripts/sounds.mjs`: makes the sounds that answer a learner's presses, from notes struck like a small wooden bar.
import { mkdirSync, writeFileSync } from "node:fs";

const folder = new URL("../public/strivane/sounds/", import.meta.url);
/** Soft tones need no more, and all six sounds together stay smaller than one picture. */
const sampleRate = 8000;
const [g4, a4, b4, c5, e5, g5, c6, e6] = /** @type {const} */ ([392, 440, 494, 523, 659, 784, 1047, 1319]);

/** @param {number} start @param {number} frequency @param {number} loudness */
const note = (start, frequency, loudness) => ({ start, frequency, loudness });

/** The notes of each sound, and when it ends. All times in seconds. */
const sounds = {
  tap: { end: 0.05, notes: [note(0, c6, 0.4)] },
  correct: { end: 0.34, notes: [note(0, g5, 0.5), note(0.08, c6, 0.6)] },
  retry: { end: 0.26, notes: [note(0, b4, 0.4), note(0.09, a4, 0.4)] },
  order: { end: 0.25, notes: [note(0, c5, 0.4), note(0, g5, 0.3), note(0.09, c5, 0.4), note(0.09, g5, 0.3)] },
  reward: { end: 0.36, notes: [note(0, e5, 0.4), note(0.05, g5, 0.4), note(0.1, c6, 0.45), note(0.15, e6, 0.45)] },
  // Level, then rising, like the line that everything in the house follows.
  complete: {
    end: 0.54,
    notes: [note(0, g4, 0.4), note(0.08, g4, 0.4), note(0.16, c5, 0.45), note(0.23, e5, 0.45), note(0.3, g5, 0.55)],
  },
};

mkdirSync(folder, { recursive: true });
for (const [name, sound] of Object.entries(sounds)) writeFileSync(new URL(`${name}.wav`, folder), wave(render(sound)));

/** @param {{ end: number, notes: ReturnType<typeof note>[] }} sound */
function render({ end, notes }) {
  const length = Math.round(end * sampleRate);
  // A sound that breaks off would click.
  const fade = Math.min(length / 2, 0.04 * sampleRate);
  return Array.from({ length }, (_, index) => {
    const struck = notes.map(({ start, frequency, loudness }) =>
      index < Math.round(start * sampleRate) ? 0 : loudness * struckBar(frequency, index / sampleRate - start),
    );
    return struck.reduce((sum, sample) => sum + sample, 0) * Math.min(1, (length - 1 - index) / fade);
  });
}

/**
 * A low tone that rings, under a bright one that is gone at once.
 * @param {number} frequency
 * @param {number} seconds
 */
function struckBar(frequency, seconds) {
  /** @param {number} multiple @param {number} decay */
  const tone = (multiple, decay) => Math.sin(2 * Math.PI * frequency * multiple * seconds) * Math.exp(-seconds / decay);
  const attack = Math.min(1, seconds / 0.002);
  return attack * (0.85 * tone(1, 0.12) + 0.15 * tone(frequency < 900 ? 4 : 2, 0.02));
}

/**
 * 16 bits, one channel.
 * @param {number[]} samples
 */
function wave(samples) {
  const file = Buffer.alloc(44 + samples.length * 2);
  file.write("RIFF", 0);
  file.writeUInt32LE(file.length - 8, 4);
  file.write("WAVEfmt ", 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(sampleRate, 24);
  file.writeUInt32LE(sampleRate * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write("data", 36);
  file.writeUInt32LE(samples.length * 2, 40);
  samples.forEach((sample, index) => file.writeInt16LE(Math.round(sample * 32_767), 44 + index * 2));
  return file;
}
