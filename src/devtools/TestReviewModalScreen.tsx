import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { timestampToISOString } from '@/core/dates';
import {
  appInstallDateKey,
  preferredSpotlightSeen,
  reviewModalShowAgain,
  viewsTimestampsForReviewModal,
} from '@/core/storageKeys';
import { readStoredList } from '@/core/storedList';
import { useObservable } from '@/core/stores/observable';
import { reactivePushOpened } from '@/home/pushes/feedPushes';
import { getItem, removeItems } from '@/platform/keyValueStore';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/buttons/Button';
import { color } from '@/ui/theme';
import { horizontalMarginSize } from '@/utils';

const readText = (key: string) => getItem(key).catch(() => null);

const readStored = async () => ({
  spotlight: await readText(preferredSpotlightSeen),
  showAgain: await readText(reviewModalShowAgain),
  installed: await readText(appInstallDateKey),
  views: await readStoredList(viewsTimestampsForReviewModal),
});
type Stored = Awaited<ReturnType<typeof readStored>>;

/** Stored times are milliseconds; whatever else is stored is shown as it is. */
const asTime = (text: string | null | undefined): string =>
  text && /^\d+$/.test(text) ? timestampToISOString(Number(text)) : (text ?? '');

/** By what home decides whether to ask the client for a review. */
export function TestReviewModalScreen() {
  const [stored, setStored] = useState<Stored>();
  const isOpenFromPush = useObservable(reactivePushOpened);
  useEffect(() => {
    void readStored().then(setStored);
  }, []);

  const clear = async () => {
    await removeItems([
      preferredSpotlightSeen,
      reviewModalShowAgain,
      viewsTimestampsForReviewModal,
      appInstallDateKey,
    ]).catch(() => undefined);
    setStored(await readStored());
  };

  const lines = [
    `preferredSpotlightSeen: ${stored?.spotlight ?? ''}`,
    `reviewModalShowAgain: ${asTime(stored?.showAgain)}`,
    `appInstallDateKey: ${asTime(stored?.installed)}`,
    `isOpenFromPush: ${isOpenFromPush}`,
    'viewsTimestampsForReviewModal: ',
    ...(stored?.views.map((view, place) => `${place + 1}: ${view}`) ?? []),
  ];
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <AppText role="heading" font="BentonSansBold" style={styles.heading}>
        Stored values of the review prompt
      </AppText>
      {lines.map((line) => (
        <AppText key={line}>{line}</AppText>
      ))}
      <Button title="Clear All" onPress={() => void clear()} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.white },
  content: { gap: 12, paddingVertical: 16, paddingHorizontal: horizontalMarginSize },
  heading: { textAlign: 'center' },
});
