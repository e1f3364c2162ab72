import type { Chance } from '../../media/chance';

/** Deals all cards before any of them comes again, and never the same one shortly after. */
export class Deck<Card> {
  private readonly round: Card[];
  private dealt: number;

  constructor(
    cards: readonly Card[],
    private readonly chance: Chance,
  ) {
    this.round = [...cards];
    this.dealt = 0;
    this.shuffle(0, this.round.length);
  }

  /** The next card. If that is not wanted now, it changes places with a later one. */
  deal(isWanted: (card: Card) => boolean = () => true): Card {
    const { round } = this;
    if (this.dealt === round.length) this.begin();
    let chosen = this.dealt;
    while (chosen < round.length && !isWanted(round[chosen] as Card)) chosen += 1;
    if (chosen === round.length) chosen = this.dealt;
    this.swap(chosen, this.dealt);
    this.dealt += 1;
    return round[this.dealt - 1] as Card;
  }

  /** Shuffles each half by itself, so that the last cards of one round are not the first of the next. */
  private begin(): void {
    const middle = Math.ceil(this.round.length / 2);
    this.shuffle(0, middle);
    this.shuffle(middle, this.round.length);
    this.dealt = 0;
  }

  private shuffle(from: number, to: number): void {
    for (let last = to - 1; last > from; last -= 1) this.swap(last, Math.floor(this.chance.between(from, last + 1)));
  }

  private swap(one: number, other: number): void {
    const card = this.round[one] as Card;
    this.round[one] = this.round[other] as Card;
    this.round[other] = card;
  }
}
