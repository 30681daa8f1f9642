import { type ComponentType, useState } from "react";
import { Chips } from "../../../ui/primitives/Chips";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { Demonstration, Reading } from "./Demonstration";

interface Card {
  readonly id: string;
  readonly label: string;
  /** Stands beside the label, in place of the deck's aspect. */
  readonly status?: string;
  readonly text: string;
  /** One for each caption of the deck. */
  readonly details?: readonly string[];
  readonly source?: string;
  /** Fills the reminder that changes with the card. */
  readonly reminder?: string;
}

interface Deck {
  /** What screen readers call the whole. */
  readonly name: string;
  readonly title: string;
  readonly badge: string;
  /** What the learner chooses among. */
  readonly choice: string;
  /** What the text of a card is. Stands beside its label. */
  readonly aspect?: string;
  /** Stands over every card in place of its label. */
  readonly heading?: string;
  readonly captions?: readonly string[];
  readonly cards: readonly [Card, ...Card[]];
  /** Short questions that hold for every card. */
  readonly reminders?: {
    readonly name: string;
    readonly items: readonly (readonly [word: string, question?: string])[];
  };
  readonly note: string;
}

/** A demonstration made of a few cards, one of which is open. */
export function cardDemonstration(deck: Deck): ComponentType {
  const { cards, reminders } = deck;
  return function CardDemonstration() {
    const translate = useInterfaceText();
    const [selected, setSelected] = useState(cards[0].id);
    const card = cards.find(({ id }) => id === selected) ?? cards[0];
    const heading = deck.heading ? [deck.heading] : [card.label, card.status ?? deck.aspect];

    return (
      <Demonstration
        label={translate(deck.name)}
        title={translate(deck.title)}
        kicker={translate(deck.badge)}
        note={translate(deck.note)}
      >
        <Chips
          label={translate(deck.choice)}
          options={cards.map(({ id, label }) => ({ value: id, label: translate(label) }))}
          value={card.id}
          onChange={setSelected}
        />
        <Reading>
          <p className="eyebrow">{heading.map((part) => translate(part)).join(" · ")}</p>
          <p className="demonstration-lead">{translate(card.text)}</p>
          {deck.captions && (
            <dl className="demonstration-details">
              {deck.captions.map((caption, i) => (
                <div key={caption}>
                  <dt>{translate(caption)}</dt>
                  <dd>{translate(card.details?.[i])}</dd>
                </div>
              ))}
            </dl>
          )}
          {card.source && <p className="meta">{translate(card.source)}</p>}
        </Reading>
        {reminders && (
          <ul className="demonstration-reminders" aria-label={translate(reminders.name)}>
            {reminders.items.map(([word, question = card.reminder]) => (
              <li key={word}>
                <strong>{translate(word)}</strong> {translate(question)}
              </li>
            ))}
          </ul>
        )}
      </Demonstration>
    );
  };
}
