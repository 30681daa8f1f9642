/** Opening the browser's dictionary takes longer than showing a page, so it waits for a text that needs it. */
let words: Intl.Segmenter | undefined;

/** Where the Chinese word begins that is nearest to the text's middle. After a mark or a space, lines break anyway. */
export function middleWordBreak(text: string): number | undefined {
  words ??= new Intl.Segmenter("zh", { granularity: "word" });
  const distance = (index: number) => Math.abs(index - text.length / 2);
  return [...words.segment(text)]
    .filter(({ index, segment }, place, all) => {
      const isInSentence = /\p{Script=Han}{2}/u.test(text.slice(index - 1, index + 1));
      // The dictionary takes terms such as 期权, 权利金 and 波动率 apart.
      const isOfTerm = /^[金率价]$/.test(segment) || (segment + all[place - 1]?.segment).length === 2;
      return isInSentence && !isOfTerm;
    })
    .map(({ index }) => index)
    .toSorted((one, other) => distance(one) - distance(other))[0];
}
