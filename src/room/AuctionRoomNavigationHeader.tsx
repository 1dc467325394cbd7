/*
 * Draws a title and subtitle on the left of a bar and, when there is a live stream, a sound and a
 * video switch on the right. Nothing here holds state: whether a switch is on comes in through the
 * props, and a press only calls back to the owner, who has to pass new values before an icon
 * changes.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { isAndroid, isTablet } from '@/core/devices';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';

type AuctionRoomNavigationHeaderProps = {
  title: string;
  subtitle: string;
  /**
   * When false, neither switch is drawn, so the two playing flags and the two handlers have no
   * effect.
   */
  hasLiveStream: boolean;
  videoPlaying: boolean;
  onPressVideo: () => void;
  audioPlaying: boolean;
  onPressAudio: () => void;
};

/** The top bar of the sale room: the sale, its lot, and the switches of its live stream. */
export const AuctionRoomNavigationHeader = (props: AuctionRoomNavigationHeaderProps) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <AppText numberOfLines={1} font="BentonSansRegular" size={14} style={styles.title}>
        {props.title}
      </AppText>
      <AppText
        numberOfLines={1}
        font="BentonSansRegular"
        size={12}
        color={color.black80}
        style={styles.subtitle}
      >
        {props.subtitle}
      </AppText>
    </View>
    {props.hasLiveStream && (
      <View style={styles.switches}>
        <Switch
          label={StringConstants.sound()}
          isOn={props.audioPlaying}
          icon={props.audioPlaying ? ImageTable.streamingAudioOn : ImageTable.streamingAudioOff}
          onPress={props.onPressAudio}
        />
        <Switch
          label={StringConstants.video()}
          isOn={props.videoPlaying}
          icon={props.videoPlaying ? ImageTable.streamingVideoOn : ImageTable.streamingVideoOff}
          onPress={props.onPressVideo}
        />
      </View>
    )}
  </View>
);

type SwitchProps = {
  label: string;
  isOn: boolean;
  icon: ImageSourcePropType;
  onPress: () => void;
};

/**
 * The caller picks the icon and `isOn` from the same flag; they have to agree, or a screen reader
 * would tell another state than the picture.
 */
const Switch = ({ label, isOn, icon, onPress }: SwitchProps) => (
  <Touchable
    accessibilityRole="switch"
    accessibilityLabel={label}
    accessibilityState={{ checked: isOn }}
    onPress={onPress}
    style={styles.switch}
  >
    <Image source={icon} style={styles.icon} tintColor={color.navy100} />
  </Touchable>
);

/**
 * The texts start 390, 160 or 190 wide. The tablet is asked for first, so an Android tablet gets
 * 390 and not 160. `flexShrink` lets them give way when the switches leave less room.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    // The bar's own buttons lie over both ends.
    paddingHorizontal: 52,
  },
  texts: { width: isTablet ? 390 : isAndroid ? 160 : 190, flexShrink: 1 },
  title: { lineHeight: 16 },
  subtitle: { lineHeight: 14 },
  switches: { flexDirection: 'row' },
  switch: { margin: 10 },
  icon: { width: 24, height: 24 },
});
