import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ClientCarePhoneLine } from '@/bidding/dialogs/ClientCarePhoneLine';
import { EMAIL_STRINGS } from '@/core/vocabulary/appConstants';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { images } from '@/ui/images';
import { SwipeableModal } from '@/ui/layers/SwipeableModal';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { isTablet, sendEmail } from '@/utils';

type NeedHelpContactProps = {
  lotNumber?: string;
  sapAuctionSaleNumber?: string;
  saleName?: string;
  /** The page, as analytics know it: that of a lot draws a line below, on tablets too. */
  eventName: string;
  contactUsAnalyticsEvent: (pageName: string, medium: 'email' | 'phone') => void;
};

/** Two ways to ask the house about a lot. */
export function NeedHelpContact(props: NeedHelpContactProps) {
  const { lotNumber = '', sapAuctionSaleNumber: saleNumber, saleName, eventName } = props;
  const isOnLotPage = eventName === 'lot_detail';
  const [showsNumbers, setShowsNumbers] = useState(false);
  const place = (side: 'left' | 'right') => [
    styles.part,
    isTablet && (side === 'left' ? { paddingRight: 50 } : { paddingLeft: 50 }),
    // The icons of a wide page keep close to the words.
    isTablet &&
      isOnLotPage && {
        alignItems: side === 'left' ? ('flex-end' as const) : ('flex-start' as const),
      },
  ];
  return (
    <View style={[styles.row, (isOnLotPage || !isTablet) && styles.ruled]}>
      <View style={place('left')}>
        <Touchable
          hitSlop={12}
          accessibilityLabel={StringConstants.email()}
          onPress={() => {
            const enquiry = EMAIL_STRINGS.CONTACT_LOT_SUBJECT({ lotNumber, saleNumber, saleName });
            void sendEmail(EMAIL_STRINGS.DEDUPE_EMAIL, enquiry, '');
            props.contactUsAnalyticsEvent(eventName, 'email');
          }}
        >
          <Image source={images.emailIcon} style={styles.icon} resizeMode="contain" />
        </Touchable>
      </View>
      <View style={styles.part}>
        <AppText h4>{StringConstants.needHelp()}</AppText>
        <AppText smallText>{StringConstants.contactUs()}</AppText>
      </View>
      <View style={place('right')}>
        <Touchable
          hitSlop={12}
          accessibilityLabel={StringConstants.phone()}
          onPress={() => {
            setShowsNumbers(true);
            props.contactUsAnalyticsEvent(eventName, 'phone');
          }}
        >
          <Image source={images.phoneIcon} style={styles.icon} resizeMode="contain" />
        </Touchable>
      </View>
      <SwipeableModal
        visible={showsNumbers}
        onRequestClose={() => setShowsNumbers(false)}
        buttonStyle="secondary"
        title={StringConstants.phoneNumberModalMessage()}
      >
        <View style={{ marginBottom: 16 }}>
          {['UK', 'US', 'HK'].map((country) => (
            <ClientCarePhoneLine key={country} country={country} pageName="NeedHelp" />
          ))}
        </View>
      </SwipeableModal>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 16 },
  ruled: { borderBottomWidth: 1, borderBottomColor: color.pinkishGrayTwo },
  part: { flex: 1, alignItems: 'center', gap: 4 },
  icon: { width: 30, height: 30 },
});
