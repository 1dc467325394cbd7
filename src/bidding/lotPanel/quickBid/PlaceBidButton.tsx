import { View } from 'react-native';
import { QUORLENS_BUTTON_STYLES, QuorlensButton } from '@/ui/buttons/QuorlensButton';

type PlaceBidButtonProps = {
  title: string;
  /** Hears the title as it is shown. */
  onBidPress: (title: string) => void;
  disabled?: boolean;
  /** Makes way for the slide. */
  isHidden?: boolean;
};

/** Leads to the choice of a maximum bid, or into the sale room. */
export const PlaceBidButton = ({ title, onBidPress, disabled, isHidden }: PlaceBidButtonProps) => (
  <View
    style={{ flex: 1, opacity: isHidden ? 0 : 1 }}
    pointerEvents={isHidden ? 'none' : 'auto'}
    aria-hidden={isHidden}
  >
    <QuorlensButton
      title={title}
      buttonStyle={QUORLENS_BUTTON_STYLES.PRIMARY}
      testID="place-bid-button-id"
      disabled={disabled}
      onPress={() => onBidPress(title)}
    />
  </View>
);
