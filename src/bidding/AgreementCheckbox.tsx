import { Image } from 'react-native';
import { ImageTable } from '@/ui/images';
import { Touchable } from '@/ui/Touchable';

type Props = { onPress: () => void; isChecked: boolean; accessibilityLabel?: string };

/** The box that a client ticks to agree. */
export const AgreementCheckbox = ({ onPress, isChecked, accessibilityLabel }: Props) => (
  <Touchable
    accessibilityRole="checkbox"
    accessibilityState={{ checked: isChecked }}
    accessibilityLabel={accessibilityLabel}
    hitSlop={12}
    onPress={onPress}
  >
    <Image
      source={isChecked ? ImageTable.checkBoxChecked : ImageTable.checkBoxUnchecked}
      style={{ width: 24, height: 24 }}
    />
  </Touchable>
);
