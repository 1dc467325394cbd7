import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTimezoneAbbreviation } from '@/core/dates';
import type { LegacyLot } from '@/session/globalStore/legacyContent';
import { api } from '@/session/globalStore/webServices';
import { AppText } from '@/ui/AppText';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { Touchable } from '@/ui/Touchable';
import { formatDate } from '@/utils';

type LotAuctionCardProps = {
  lot: LegacyLot;
  /** Asked for where the sale is not known yet. */
  saleImage?: string;
  /** None when nobody knows the sale. */
  onPress?: () => void;
};

/** Leads from an older lot to its sale. */
export function LotAuctionCard({ lot, saleImage = '', onPress }: LotAuctionCardProps) {
  const { auctionSaleNumber, auctionName } = lot;
  const [image, setImage] = useState(saleImage);
  useEffect(() => {
    if (!auctionSaleNumber || saleImage) return;
    void api
      .fetchAuction(auctionSaleNumber, 1, 1)
      .then((answer) => setImage(answer?.sale?.smallImage ?? ''));
  }, [auctionSaleNumber, saleImage]);
  return (
    <Touchable disabled={!onPress} onPress={onPress} style={styles.card}>
      {image !== '' && <QuorlensImage imageUrl={image} resizeMode="cover" width={75} height={75} />}
      <View style={styles.texts}>
        <AppText h4 font="MercuryDisplayRoman" numberOfLines={2}>
          {auctionName}
        </AppText>
        <LotAuctionDateLine lot={lot} />
      </View>
    </Touchable>
  );
}

/** As "14 MAY 2014 | LONDON | 11:00 AM BST", without what is not known. */
export function LotAuctionDateLine({ lot }: { lot: LegacyLot }) {
  const { auctionDateDisplay: date, location } = lot;
  const time = formatDate(date, 'h:mm A');
  return (
    <AppText smallText>
      {[
        formatDate(date, 'DD MMM YYYY').toUpperCase(),
        location?.name?.toUpperCase(),
        time && `${time} ${getTimezoneAbbreviation(date)}`,
      ]
        .filter(Boolean)
        .join(' | ')}
    </AppText>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 16, marginTop: 24 },
  texts: { flex: 1, gap: 8 },
});
