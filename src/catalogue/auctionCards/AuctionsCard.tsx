import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ColorPalette, linearGradientBlack } from '@/core/colors';
import type { DateInput } from '@/core/dates';
import { AuctionEnrollmentStatus } from '@/core/vocabulary/bidDepartments';
import { ImageWithPlaceholder } from '@/ui/pictures/ImageWithPlaceholder';
import { Touchable } from '@/ui/Touchable';
import { AuctionCardAlert } from './AuctionCardAlert';
import { cardAspectRatio, useCardWidth, type CardLayout } from './auctionCardSize';
import { AuctionCardText, type AuctionCardTextProps } from './AuctionCardText';
import { AuctionLabel } from './AuctionLabel';

export type AuctionsCardProps = Omit<AuctionCardTextProps, 'style'> &
  CardLayout & {
    image?: string;
    /** Shown when the image is missing or fails. */
    alternativeImage?: string;
    auctionId?: string;
    /** When the first lot of a timed auction closes. */
    startsToClose?: DateInput;
    /** How far the client's registration for the sale has come. */
    enrollmentStatus?: string;
    onPress?: () => void;
    onLearnMorePress?: (auction: { id: string; name?: string; location?: string }) => void;
    style?: StyleProp<ViewStyle>;
  };

/** One sale, as every list of auctions shows it. */
export function AuctionsCard(props: AuctionsCardProps) {
  const { auctionId: id, name, location, onLearnMorePress } = props;
  const width = useCardWidth(props);
  const isPending = props.enrollmentStatus === AuctionEnrollmentStatus.PENDING;
  return (
    <View style={[{ width, aspectRatio: cardAspectRatio }, props.style]}>
      <Touchable
        testID="AuctionsCard"
        pressedStyle={undefined}
        onPress={props.onPress}
        style={{ flex: 1 }}
      >
        <ImageWithPlaceholder
          imageURI={props.image}
          alternativeImageURI={props.alternativeImage}
          isAndroidOptimized
          style={[StyleSheet.absoluteFill, styles.rounded, styles.picture]}
        />
        <LinearGradient
          colors={linearGradientBlack}
          style={[StyleSheet.absoluteFill, styles.rounded]}
        />
        <View style={[styles.content, isPending && { paddingBottom: 80 }]}>
          <AuctionLabel
            auctionType={props.auctionType}
            auctionState={props.auctionState}
            startsToClose={props.startsToClose}
            style={styles.label}
          />
          <AuctionCardText {...props} style={styles.text} />
        </View>
      </Touchable>
      {isPending && (
        <AuctionCardAlert
          style={styles.alert}
          onLearnMorePress={() => {
            if (id) onLearnMorePress?.({ id, name, location });
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  rounded: { borderRadius: 20 },
  picture: { backgroundColor: ColorPalette.grey50 },
  content: { flex: 1, justifyContent: 'space-between', paddingTop: 16, paddingBottom: 40 },
  label: { marginLeft: 20 },
  text: { marginHorizontal: 24 },
  alert: { position: 'absolute', left: 0, right: 0, bottom: -1 },
});
