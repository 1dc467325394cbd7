/*
 * Writes a lot's name as a heading with an optional second line. getTitleLines decides from the
 * title, subtitle and creators what goes into which line, and the presence of the second then sets
 * how far the first may run.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { getTitleLines } from '@/lots/lotCreators';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';

export type LotNames = { title?: string; subtitle?: string; creators?: string };

type LotTitleProps = LotNames & {
  /** Beside a small picture there is less room. */
  isSmall?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** What a lot is, in one line or two: its creators come before its title. */
export function LotTitle({ title, subtitle, creators, isSmall = false, style }: LotTitleProps) {
  // An empty title is replaced as well as a missing one, which is why this is not a nullish check.
  const named = { title: title || StringConstants.untitled(), subtitle };
  const [primary, secondary] = getTitleLines(named, creators);
  // A lone heading gets the room of both lines: 1 + 1 = 2 normally, and 1 + 2 = 3 when small.
  const linesAlone = isSmall ? 3 : 2;
  return (
    <View style={style}>
      <AppText
        size={isSmall ? 20 : 24}
        font="MercuryDisplayRoman"
        color={color.black90}
        role="heading"
        numberOfLines={secondary ? 1 : linesAlone}
        style={isSmall ? styles.smallPrimary : styles.primary}
      >
        {primary}
      </AppText>
      {secondary ? (
        <AppText
          size={isSmall ? 14 : 16}
          color={color.black90}
          numberOfLines={isSmall ? 2 : 1}
          style={isSmall ? styles.smallSecondary : styles.secondary}
        >
          {secondary}
        </AppText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  primary: { lineHeight: 28 },
  secondary: { lineHeight: 24 },
  smallPrimary: { lineHeight: 24 },
  smallSecondary: { lineHeight: 18 },
});
