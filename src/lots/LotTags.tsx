import { View } from 'react-native';
import { Label, labelRunStyles } from '@/ui/Label';
import type { LotTag } from './lotTags';

/** A lot's tags, side by side as far as there is room. */
export const LotTags = ({ lotTags }: { lotTags: LotTag[] }) =>
  lotTags.length === 0 ? null : (
    <View style={[labelRunStyles.row, { marginVertical: 2 }]}>
      {lotTags.map(({ label, textContainerStyle, textStyle }) => (
        <Label
          key={label}
          labelText={label}
          containerStyles={[labelRunStyles.container, textContainerStyle]}
          textStyles={[labelRunStyles.text, textStyle]}
        />
      ))}
    </View>
  );
