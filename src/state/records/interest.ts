/** What a new member can be interested in. */
export interface InterestRecord {
  id: string;
  /** In the language that was asked for. */
  name: string;
  /** The same in every language. */
  normalizedName: string;
  image?: { path: string };
  order: number;
  hashtags: string[];
  /** Where "Explore" opens afterwards. Of several interests, the one with the lowest `priority` decides. */
  explore: { sectionKey: string; searchTerm: string; priority: number };
}
