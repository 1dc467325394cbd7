/*
 * Draws the two boxes that tell of the connection, one while it is being made and one after it has
 * failed. Each announces the same text that it shows, and both share one frame at the foot of
 * their parent.
 */
import { StyleSheet, View } from 'react-native';
import { textsOf } from '@/localisation/translations';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { coverHeight } from './bidBar/barStyles';
import { useAnnounceInRoom } from './roomAnnouncements';

const texts = textsOf('AuctionRoom');

/** Covers the bar: see `isBarCovered`. */
export function ConnectingBox() {
  useAnnounceInRoom(texts.connectingToRealtimeUpdates());
  return (
    <View style={[styles.box, styles.connecting]}>
      <AppText font="BentonSansBold" color={color.white}>
        {texts.connectingToRealtimeUpdates()}
      </AppText>
    </View>
  );
}

/** Stands in for the room when the sale cannot be reached. */
export function ConnectionErrorBox({ onPress }: { onPress: () => void }) {
  // The whole box takes the press, and the word for closing is plain text within it. What closing
  // means is up to the caller.
  useAnnounceInRoom(texts.weWereUnableToConnectYouToLiveUpdate());
  return (
    <Touchable style={[styles.box, styles.error]} onPress={onPress}>
      <AppText size={12} font="BentonSansBold" color={color.white} style={styles.text}>
        {texts.weWereUnableToConnectYouToLiveUpdate()}
      </AppText>
      <AppText size={12} font="BentonSansRegular" color={color.white}>
        {texts.close()}
      </AppText>
    </Touchable>
  );
}

/**
 * The frame is placed against its parent, so the parent has to reach down to where the bar ends.
 */
const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: coverHeight,
    alignItems: 'center',
    zIndex: 4,
  },
  connecting: { paddingTop: 24, backgroundColor: color.navyBlueTwo },
  error: { justifyContent: 'center', gap: 8, padding: 16, backgroundColor: color.strawberryFour },
  text: { textAlign: 'center' },
});
