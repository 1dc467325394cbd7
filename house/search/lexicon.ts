import MiniSearch, { type Query } from 'minisearch';
import { stemmer } from 'stemmer';

/** What a query is looked up in; words of the title count for more. */
export type Wording = {
  title?: string;
  text: string;
  /**
   * The same in other languages, found by whole words: a query doesn't tell its language, and one for
   * bags would else find French rings ("bague").
   */
  translations?: string;
};

/**
 * Chinese has no blanks between words: each character counts as one. What New York calls jewelry is
 * too far from London's word to be found as a slip.
 */
const wordsOf = (text: string) =>
  text
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .replaceAll('jewelry', 'jewellery')
    .match(/\p{Script=Han}|(?:(?!\p{Script=Han})[\p{L}\p{N}])+/gu) ?? [];

/**
 * A word begins as it is written, or has the same stem. A slip in a number is another number, and
 * one in a short word another word.
 */
const formsOf = (word: string, forgives: boolean): Query => ({
  combineWith: 'OR',
  queries: [
    {
      queries: [word],
      fields: ['title', 'text'],
      prefix: true,
      fuzzy: forgives && /^\D{4,}$/.test(word) && 0.2,
      // One that is written the same isn't therefore the better answer: few write "rings".
      boost: { title: 1, text: 0.2 },
    },
    { queries: [word], fields: ['translations'] },
    { queries: [stemmer(word)] },
  ],
});

export type Lexicon = ReturnType<typeof createLexicon>;

/** Finds the entries of one index by their words. */
export function createLexicon() {
  const known = new Map<Wording, number>();
  const engine = new MiniSearch<{ id: number } & Wording>({
    fields: ['title', 'text', 'translations'],
    tokenize: wordsOf,
    // As written, too: "cerami" begins "ceramics", but not its stem.
    processTerm: (word) => [...new Set([word, stemmer(word)])],
    searchOptions: {
      processTerm: (word) => word,
      boost: { title: 3 },
      // The length of a text says nothing of it: what is found alike keeps its order.
      bm25: { k: 1.2, b: 0, d: 0.5 },
    },
  });

  return {
    learn(entries: readonly Wording[]) {
      for (const entry of entries) {
        if (known.has(entry)) continue;
        const { title, text, translations } = entry;
        engine.add({ id: known.size, title, text, translations });
        known.set(entry, known.size);
      }
    },
    /** Tells how well an entry answers the query; nothing of one that doesn't. */
    look(query: string, forgives = false): (entry: Wording) => number | undefined {
      const words = wordsOf(query).map((word) => formsOf(word, forgives));
      const found = engine.search({ combineWith: 'AND', queries: words });
      const scores = new Map(found.map(({ id, score }) => [id, score]));
      return (entry) => scores.get(known.get(entry)!);
    },
  };
}
