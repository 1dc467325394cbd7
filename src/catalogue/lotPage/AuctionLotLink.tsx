import { AppText } from '@/ui/AppText';
import { ColorPalette } from '@/core/colors';
import { Touchable } from '@/ui/Touchable';

type AuctionLotLinkProps = { text: string; onPress: () => void };

/** Leads from a lot back to its auction. */
export const AuctionLotLink = ({ text, onPress }: AuctionLotLinkProps) => (
  <Touchable
    testID="AuctionLotLink"
    role="link"
    onPress={onPress}
    style={{ paddingVertical: 16, alignSelf: 'flex-start', maxWidth: '100%' }}
  >
    <AppText size={14} numberOfLines={1} color={ColorPalette.primary} style={{ lineHeight: 20 }}>
      {`${text} /`}
    </AppText>
  </Touchable>
);
