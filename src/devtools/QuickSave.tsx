import { ScrollView, StyleSheet, View } from 'react-native';
import { followOrigin } from '@/analytics/labels';
import { ColorPalette } from '@/core/colors';
import { isStaging } from '@/core/settings/environment';
import { QuickSaveContainer } from '@/following/QuickSaveButton';
import { savableOf } from '@/home/feed/activities';
import { FeedSnippetActivity } from '@/home/feed/FeedSnippetActivity';
import { HeadlineBold20 } from '@/ui/typography';
import { capitalizeEachWord, horizontalMarginSize } from '@/utils';
import { QuickSaveSamples } from './quickSaveSamples';

/** Tries out the heart on a card of every kind. */
export const QuickSave = () => (
  <ScrollView style={styles.screen}>
    {QuickSaveSamples[isStaging() ? 'stg' : 'prod'].map((item) => (
      <View key={item.activityId} style={styles.entry}>
        <HeadlineBold20 role="heading">{capitalizeEachWord(`${item.type} Example`)}</HeadlineBold20>
        <QuickSaveContainer
          {...savableOf(item)}
          origin={followOrigin.TestScreen}
          style={styles.card}
        >
          <FeedSnippetActivity item={item} />
        </QuickSaveContainer>
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorPalette.white },
  entry: {
    gap: 16,
    paddingVertical: 16,
    paddingHorizontal: horizontalMarginSize,
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.grey40,
  },
  card: { alignSelf: 'flex-start' },
});
