import { View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { Label } from '@/ui/Label';

/** Marks a lot that is offered without reserve. */
export const NoReserveLabel = () => (
  <View testID="noReserveLabel">
    <Label
      labelText={StringConstants.noReserve()}
      containerStyles={{ padding: 0 }}
      textStyles={{ color: ColorPalette.white, backgroundColor: ColorPalette.turq60 }}
    />
  </View>
);
