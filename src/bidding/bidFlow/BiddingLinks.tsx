/*
 * Lists links to explanations of bidding, alone or beneath a notice on absentee bidding. The
 * optional handlers double as switches: a link whose handler is missing is not drawn. The parcel
 * link needs no more than a flag, as it opens a fixed page by itself. All of them share the look
 * of `BiddingLink`, which other screens can use on its own.
 */
import { StyleSheet, View } from 'react-native';
import { howParcelBiddingWorksUrl } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { navigateToWebView } from '@/navigation/webPages';
import { onWebViewInteraction } from '@/navigation/webViewStore';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';

const texts = textsOf('AbsenteeBiddingNotice');

/**
 * Shared by both lists, since the notice hands its props on unchanged. The notice sets the side
 * margin on its text alone, because `BiddingLinks` brings its own and would otherwise be indented
 * twice.
 */
type BiddingLinksProps = {
  /** Only once the steps are known. */
  incrementsTableOnPress?: () => void;
  howBiddingWorksOnPress: () => void;
  /** Only for a restricted sale. */
  biddingAdvisoryOnPress?: () => void;
  canBuyParcelLots: boolean;
};

/** Ways to read up on bidding. */
export const BiddingLinks = (props: BiddingLinksProps) => (
  <View style={[styles.links, useSideSpacing().margin]}>
    {props.incrementsTableOnPress ? (
      <BiddingLink
        text={StringConstants.bidIncrementsTable()}
        onPress={props.incrementsTableOnPress}
      />
    ) : null}
    <BiddingLink text={StringConstants.howBiddingWorks()} onPress={props.howBiddingWorksOnPress} />
    {props.biddingAdvisoryOnPress ? (
      <BiddingLink
        text={StringConstants.biddingAdvisory()}
        onPress={props.biddingAdvisoryOnPress}
      />
    ) : null}
    {props.canBuyParcelLots ? <ParcelLink /> : null}
  </View>
);

/** The same for a sale whose auctioneer bids for absent clients. */
export const AbsenteeBiddingNotice = (props: BiddingLinksProps) => (
  <View style={styles.notice}>
    <AppText size={16} style={[styles.noticeText, useSideSpacing().margin]}>
      {texts.absenteeBiddingNotice()}
    </AppText>
    <BiddingLinks {...props} />
  </View>
);

/**
 * The press handler sits on the text itself, so the area that reacts is the box of the text.
 */
export const BiddingLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <AppText role="link" color={color.blue60} style={styles.link} onPress={onPress}>
    {text}
  </AppText>
);

/** To the house's page on lots that are sold with their neighbours. */
export const ParcelLink = () => (
  <BiddingLink
    text={StringConstants.howParcelBiddingWorks()}
    onPress={() => navigateToWebView(howParcelBiddingWorksUrl, onWebViewInteraction)}
  />
);

/**
 * `flex-start` keeps a link as wide as its words; if it were stretched, the empty space beside
 * them would react to a press as well.
 */
const styles = StyleSheet.create({
  links: {
    alignItems: 'flex-start',
    gap: 16,
    marginTop: 40,
    marginBottom: 24,
  },
  link: { lineHeight: 18, textDecorationLine: 'underline' },
  notice: { paddingTop: 16, backgroundColor: color.white },
  noticeText: { lineHeight: 28 },
});
