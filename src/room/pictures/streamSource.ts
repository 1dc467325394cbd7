import type { LiveStream } from '@/api/auction';
import { configuration } from '@/core/settings/configuration';
import { createVindralSource } from '@/navigation/webPages';

const { realsprint } = configuration.streamPlayers;

const createRealsprintSource = (host: string, streamId: string) =>
  `${realsprint}/en/buy/auction/applivestream?host=${encodeURIComponent(host)}&stream_id=${encodeURIComponent(streamId)}`;

/** The page that plays a stream; none for a kind of stream that the app doesn't know. */
export function createSource({
  version,
  streamId,
  dalsUrl,
  dalsId,
}: LiveStream): string | undefined {
  if (version >= 4 && version < 5) return createVindralSource(streamId);
  if (version >= 2 && version < 4 && dalsUrl && dalsId) {
    return createRealsprintSource(dalsUrl, dalsId);
  }
  return undefined;
}
