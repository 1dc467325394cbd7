import { StyleSheet } from 'react-native';
import { textsOf } from '@/localisation/translations';
import { AppText } from '@/ui/AppText';
import { LiveRegion } from '@/ui/LiveRegion';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { useSideSpacing } from '@/ui/useSideSpacing';

const texts = textsOf('BidCapBanner');

/** Stands over a screen whose client can bid no more in the sale. */
export function BidCapBanner({ onLearnMorePress }: { onLearnMorePress: () => void }) {
  const sides = useSideSpacing();
  const notice = texts.bidLimitReached_string();
  return (
    <LiveRegion role="status" text={notice} style={[styles.row, sides.padding]}>
      <AppText size={14}>{notice}</AppText>
      <Touchable onPress={onLearnMorePress} hitSlop={12}>
        <AppText size={14} font="BentonSansMedium" style={styles.link}>
          {texts.learnMore_string()}
        </AppText>
      </Touchable>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 12,
    backgroundColor: color.orange20,
  },
  link: { textDecorationLine: 'underline' },
});
