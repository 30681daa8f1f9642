/** Opening the browser's dictionary takes longer than showing a page, so it waits for a text that needs it. */
let words: Intl.Segmenter | undefined;

/** The dictionary of browsers takes these apart. */
const terms =
  /期权|交易员|机器人|行权价?|权利金|波动率|盈亏平衡价|到期日|除息日|标的价?|买入|卖出|买价|卖价|买方|卖方|平仓|月福利|哪方面/g;

/** Where the Chinese word begins that is nearest to the text's middle. After a mark or a space, lines break anyway. */
export function middleWordBreak(text: string): number | undefined {
  if (!/\p{Script=Han}{2}/u.test(text)) return undefined;
  // Firefox 124 has no dictionary, and breaks anywhere.
  if (!("Segmenter" in Intl)) return undefined;
  words ??= new Intl.Segmenter("zh", { granularity: "word" });
  const known = [...text.matchAll(terms)].map(({ 0: term, index }) => [index, index + term.length] as const);
  const isWithin = (index: number) => known.some(([start, end]) => start < index && index < end);
  const starts = [...words.segment(text)]
    // Characters that stand alone are mostly parts of a word that the dictionary lacks.
    .filter(({ index, segment }, place, all) => !isWithin(index) && (segment + all[place - 1]?.segment).length > 2)
    .map(({ index }) => index);
  const distance = (index: number) => Math.abs(index - text.length / 2);
  return (
    [...starts, ...known.flat()]
      // Particles belong to the word before them.
      .filter((index) => /^\p{Script=Han}[^\P{Script=Han}的了着]/u.test(text.slice(index - 1, index + 1)))
      .toSorted((one, other) => distance(one) - distance(other))[0]
  );
}

/** Roughly: Latin letters and figures are half as wide as Chinese characters. */
export function widthInEm(text: string): number {
  return text.replace(/[\0-\u02ff]{2}/g, "–").length;
}
