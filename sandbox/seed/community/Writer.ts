/*
 * Composes the texts of generated posts by dealing whole sentences from word lists. The public
 * methods decide which kinds of sentences follow each other, `inEnglish` and `translated` join
 * them, and each sentence comes through `say`. There, a deck for each word list spreads out the
 * repeats, and a short memory for each id in `lists` steers the deck away from recent sentences.
 * Decks, memory and `chance` are shared by all methods, so the order of calls affects the result.
 */
import type { Chance } from '../../media/chance';
import type { Motif } from '../../media/drawPicture';
import { Deck } from './Deck';
import * as dishWords from './dishWords';
import { languages } from './otherLanguages';
import { reads, reposts, stories, topics, type Topic } from './postWords';
import * as productWords from './productWords';

export interface Text {
  text: string;
  languages: string[];
  /** The translation of a text in another language. */
  english?: string;
}

/** The lists in which a post appears, by id: its author's, its subject's, its country's. */
type Lists = readonly string[];

/**
 * One array serves all English texts, so nobody may change the `languages` of a text in place.
 */
const english = ['en'];
/**
 * Counts sentences of all kinds together: a dish review with four sentences fills half of the
 * memory of its author.
 */
const remembered = 8;

/**
 * Puts sentences together the way people do: some begin with why they were there, some with the food, few say
 * everything. The same sentence does not come again soon from the same author, or about the same thing.
 */
export class Writer {
  /**
   * The key is the array itself, not its content. Callers must pass the same array each time, as a
   * copy would start with a deck of its own.
   */
  private readonly decks = new Map<readonly unknown[], Deck<unknown>>();
  private readonly said = new Map<string, unknown[]>();

  constructor(private readonly chance: Chance) {}

  /** Chooses a sentence that has not come lately in any of the lists, if there is one. */
  say<Card>(cards: readonly Card[], lists: Lists): Card {
    let deck = this.decks.get(cards) as Deck<Card> | undefined;
    if (!deck) this.decks.set(cards, (deck = new Deck(cards, this.chance)));
    const heard = lists.map((list) => this.heardIn(list));
    // This is a wish and not a guarantee. If each card left in the round was heard lately, the
    // deck deals the next one anyway. Without lists, any card will do.
    const card = deck.deal((one) => heard.every((sentences) => !sentences.includes(one)));
    for (const sentences of heard) {
      // `push` returns the new length, so the ninth sentence pushes out the oldest.
      if (sentences.push(card) > remembered) sentences.shift();
    }
    return card;
  }

  /**
   * Returns the stored array and not a copy, because `say` adds to it.
   */
  private heardIn(list: string): unknown[] {
    let sentences = this.said.get(list);
    if (!sentences) this.said.set(list, (sentences = []));
    return sentences;
  }

  dishReview(motif: Motif, stars: number, lists: Lists): Text {
    const { visits, tastes, rooms, verdicts, doubts, pardons } = dishWords;
    if (stars < 3.5) return this.inEnglish(lists, doubts, pardons);
    const taste = tastes[motif] ?? tastes.bowl ?? [];
    // One draw is held against rising limits, so each share is the distance to the limit before:
    // 20% taste and verdict, then 15%, 20%, 15%, 15% and 15%. A draw of 0.6 gives taste and room.
    const choice = this.chance.next();
    if (choice < 0.2) return this.inEnglish(lists, taste, verdicts);
    if (choice < 0.35) return this.inEnglish(lists, visits, taste);
    if (choice < 0.55) return this.inEnglish(lists, visits, taste, verdicts);
    if (choice < 0.7) return this.inEnglish(lists, taste, rooms);
    if (choice < 0.85) return this.inEnglish(lists, taste, rooms, verdicts);
    return this.inEnglish(lists, visits, taste, rooms, verdicts);
  }

  placeReview(lists: Lists): Text {
    return this.inEnglish(lists, dishWords.visits, dishWords.rooms, dishWords.verdicts);
  }

  productReview(category: string, stars: number, lists: Lists): Text {
    const { buys, qualities, keeps, doubts, pardons } = productWords;
    if (stars < 3.5) return this.inEnglish(lists, doubts, pardons);
    const quality = qualities[category] ?? qualities[''] ?? [];
    const choice = this.chance.next();
    if (choice < 0.25) return this.inEnglish(lists, buys, quality);
    if (choice < 0.5) return this.inEnglish(lists, quality, keeps);
    return this.inEnglish(lists, buys, quality, keeps);
  }

  /** For anything that one can eat. */
  foodReviewIn(language: string, lists: Lists): Text {
    // The language needs sentences in the lists used here, because `translated` splits each one
    // that it is dealt.
    const { opens = [], tastes = [], ends = [] } = languages[language] ?? {};
    const choice = this.chance.next();
    if (choice < 0.3) return this.translated(language, lists, opens, tastes);
    return choice < 0.6 ? this.translated(language, lists, tastes, ends) : this.translated(language, lists, opens, tastes, ends);
  }

  postIn(language: string, lists: Lists): Text {
    return this.translated(language, lists, languages[language]?.posts ?? []);
  }

  post(lists: Lists): Text & { topic: Topic } {
    // The topic is dealt like a sentence and takes a place in the same memory. It goes back to the
    // caller, who picks pictures and tags to match.
    const topic = this.say(topics, lists);
    const parts = this.chance.next() < 0.3 ? [topic.opens] : [topic.opens, topic.mores];
    return { ...this.inEnglish(lists, ...parts), topic };
  }

  story = (): Text => ({ text: this.say(stories, []), languages: english });
  aboutArticle = (lists: Lists): Text => this.inEnglish(lists, reads);
  aboutPost = (lists: Lists): Text => this.inEnglish(lists, reposts);

  private inEnglish(lists: Lists, ...parts: string[][]): Text {
    let text = '';
    for (const sentences of parts) text += (text && ' ') + this.say(sentences, lists);
    return { text, languages: english };
  }

  private translated(language: string, lists: Lists, ...parts: string[][]): Text {
    // A card holds the sentence and its English meaning with a bar between them, so both texts
    // keep the same order. Japanese and Chinese sentences are joined without a space, their
    // translations with one.
    const pairs = parts.map((sentences) => this.say(sentences, lists).split('|'));
    const isSpaced = language !== 'ja' && language !== 'zh';
    return {
      text: pairs.map(([written]) => written).join(isSpaced ? ' ' : ''),
      english: pairs.map(([, meant]) => meant).join(' '),
      languages: [language],
    };
  }
}
