import { envelope, list, optional, text, type DataOf } from '@/api/codec';
import { fetchJson } from '@/core/fetchJson';
import { configuration } from '@/core/settings/configuration';
import { useFetched } from './useFetched';

const word = optional(text);

const pick = envelope({
  id: text,
  image: word,
  headline: word,
  tagline: word,
  secondTagline: word,
  type: word,
  metadata: optional(envelope({ slug: word, auctionId: word, auctionType: word })),
});
/** A sale, a lot or something from the shop that the editors recommend. */
export type TrendingItem = DataOf<typeof pick>;

const fetchPicks = async () => list(pick).decode(await fetchJson(configuration.editorsPicks));

export const useEditorsPicks = () => useFetched(fetchPicks);
