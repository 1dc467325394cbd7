import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { drawInBar } from '../engine/registry';
import { LotShareButton } from './LotShareButton';

type SaleButtonsProps = {
  itemId: string;
  saveableType: 'Lot' | 'Auction';
  /** Where the client follows the item from, as analytics calls it. */
  origin: string;
  onShare: () => void;
};

/** Saves and shares what a page is about. The heart belongs to the collections and is drawn by name. */
export const SaleButtons = ({ onShare, ...item }: SaleButtonsProps) => (
  <View style={[styles.row, { gap: item.saveableType === 'Lot' ? 10 : 12 }]}>
    {item.itemId
      ? drawInBar(
          {
            name: 'QuickSaveButton',
            passProps: {
              ...item,
              title: StringConstants[item.saveableType === 'Lot' ? 'lot' : 'auction'](),
              variant: 'TOPBAR',
              useBlackWhiteHeart: true,
            },
          },
          `Heart-${item.itemId}`,
        )
      : null}
    <LotShareButton onPress={onShare} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
});
