import { StyleSheet } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { isAndroid } from '@/core/devices';
import { toCapitals } from '@/core/textTools';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';

type DesignationLineProps = {
  designationLine?: string;
  withdrawn: boolean;
  extraStyles?: StyleProp<TextStyle>;
};

/** Where a lot comes from, in a few words above its title. */
export const DesignationLine = ({
  designationLine,
  withdrawn,
  extraStyles,
}: DesignationLineProps) =>
  designationLine && !withdrawn ? (
    <AppText
      smallText
      font={isAndroid ? 'BentonSansMedium' : 'BentonSansRegular'}
      color={color.black80}
      style={[styles.line, extraStyles]}
    >
      {toCapitals(designationLine)}
    </AppText>
  ) : null;

const styles = StyleSheet.create({
  line: { lineHeight: 16, marginTop: 8, marginBottom: 4, fontWeight: isAndroid ? '100' : '500' },
});
