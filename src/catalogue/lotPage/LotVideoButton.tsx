import { useState } from 'react';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { LotFilm } from './LotFilm';

/** Leads to a lot's film, where there is one. */
export function LotVideoButton({ brightcoveVideoId }: { brightcoveVideoId?: string }) {
  const [isPlaying, setPlaying] = useState(false);
  if (!brightcoveVideoId) return null;
  return (
    <>
      <Touchable
        hitSlop={8}
        style={{ alignSelf: 'center', paddingVertical: 4 }}
        onPress={() => setPlaying(true)}
      >
        <AppText size={12} color={color.navy100} textDecorationLine="underline">
          {StringConstants.viewArtwork()}
        </AppText>
      </Touchable>
      <LotFilm videoId={brightcoveVideoId} isOpen={isPlaying} onClose={() => setPlaying(false)} />
    </>
  );
}
