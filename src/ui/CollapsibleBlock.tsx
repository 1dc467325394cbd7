import { useState } from 'react';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { AppText } from './AppText';
import { images } from './images';
import { growing } from './growing';
import { color, colorFromText, colorToText, fontFamilyFromText } from './theme';
import type { ColorName, FontName } from './theme';
import { Touchable } from './Touchable';

type Shared = {
  title: string;
  initiallyCollapsed?: boolean;
  extraStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
  children?: ReactNode;
};

type NamedCollapsibleBlockProps = Shared & {
  titleColor?: ColorName;
  titleFont?: FontName;
  /** Shows an arrow to the right in place of the chevrons. */
  enrichedLotCatalogueContentEnabled?: boolean;
};

/** A section whose title opens and closes it. Takes colour and font by their theme names. */
export function NamedCollapsibleBlock(props: NamedCollapsibleBlockProps) {
  const [isCollapsed, setCollapsed] = useState(props.initiallyCollapsed ?? false);
  const isEnriched = props.enrichedLotCatalogueContentEnabled ?? false;
  return (
    <View style={styles.block}>
      <Touchable
        accessibilityState={{ expanded: !isCollapsed }}
        touchLabel={props.title}
        style={styles.titleRow}
        onPress={() => {
          setCollapsed(!isCollapsed);
          props.onPress?.();
        }}
      >
        <AppText
          size={16}
          font={props.titleFont ?? 'BentonSansRegular'}
          color={colorToText(props.titleColor ?? 'NavyBlue')}
          style={[styles.title, props.extraStyle]}
        >
          {props.title}
        </AppText>
        <View style={styles.sign}>
          {isEnriched ? (
            <Image source={images.arrowRight} resizeMode="contain" style={styles.arrow} />
          ) : (
            <Image source={isCollapsed ? images.chevronDown : images.chevronUp} />
          )}
        </View>
      </Touchable>
      {!isCollapsed && <View style={styles.content}>{props.children}</View>}
      <View style={styles.rule} />
    </View>
  );
}

type CollapsibleBlockProps = Shared & { titleColor?: string; titleFont?: string };

/** The same for callers that hold colour and font as texts; unknown ones count as not given. */
export const CollapsibleBlock = ({ titleColor, titleFont, ...props }: CollapsibleBlockProps) => (
  <NamedCollapsibleBlock
    {...props}
    titleColor={titleColor === undefined ? undefined : colorFromText(titleColor)}
    titleFont={titleFont === undefined ? undefined : fontFamilyFromText(titleFont)}
  />
);

const styles = StyleSheet.create({
  block: { ...growing, alignSelf: 'center', width: '100%' },
  titleRow: { ...growing, flexDirection: 'row', paddingTop: 10, paddingBottom: 5 },
  title: { flexShrink: 1 },
  sign: { flex: 1, minWidth: 24, alignItems: 'flex-end', justifyContent: 'center' },
  arrow: { maxHeight: 12, maxWidth: 18 },
  content: { marginTop: 12, marginBottom: 8 },
  rule: { borderBottomWidth: 1, borderBottomColor: color.pinkishGrayTwo, marginVertical: 8 },
});
