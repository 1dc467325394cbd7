/*
 * Draws the shared Label in white on a palette colour, with the localised no-reserve text, inside
 * a View that tests can find.
 */
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { Label } from '@/ui/Label';

/**
 * With small the font size is 10; without it the spread of false adds nothing and Label's own size
 * stays.
 */
type NoReserveLabelProps = { containerStyle?: StyleProp<ViewStyle>; small?: boolean };

/**
 * Padding for callers that give no containerStyle; a given style replaces it whole and isn't
 * merged with it.
 */
const box = { paddingVertical: 8, paddingHorizontal: 0 };

/** Marks a lot that is offered without reserve. */
export const NoReserveLabel = ({ containerStyle = box, small = false }: NoReserveLabelProps) => (
  <View testID="noReserveLabel">
    <Label
      labelText={StringConstants.noReserve()}
      containerStyles={containerStyle}
      textStyles={{
        color: ColorPalette.white,
        backgroundColor: ColorPalette.turq60,
        ...(small && { fontSize: 10 }),
      }}
    />
  </View>
);
