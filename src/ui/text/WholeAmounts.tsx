/** Browsers may end a line with the minus of "−$200". What the learner reads on the next one is a gain. */
export function WholeAmounts({ children: text }: { children: string }) {
  return text.split(/([−+±]\$[\d.,]*\d)/).map((part, index) =>
    index % 2 === 0 ? (
      part
    ) : (
      <span key={index} className="whole-amount">
        {part}
      </span>
    ),
  );
}
