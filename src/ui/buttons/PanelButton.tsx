import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { isiPhoneWithNotch } from '@/core/devices';
import { AppText } from '../AppText';
import { QuorlensActivityIndicator } from '../loading/QuorlensActivityIndicator';
import { color, forcedEdge } from '../theme';
import { Touchable } from '../Touchable';

type PanelButtonProps = {
  title: string;
  onPress: () => void;
  /** A spinner in place of the title. */
  loading?: boolean;
};

/** In narrower windows the longest title would need a second line, for which there is no room. */
const leastWidth = 360;

/** The button across the foot of a live sale's pages. */
export function PanelButton({ title, onPress, loading = false }: PanelButtonProps) {
  const { width } = useWindowDimensions();
  return (
    <Touchable
      onPress={onPress}
      disabled={loading}
      accessibilityState={{ busy: loading }}
      accessibilityLabel={loading ? title : undefined}
      style={panelStyle}
    >
      {loading ? (
        <View style={{ height: 32 }}>
          <QuorlensActivityIndicator size="small" color={color.white} />
        </View>
      ) : (
        <AppText smallText={width < leastWidth} color={color.white} style={titleStyle}>
          {title.toUpperCase()}
        </AppText>
      )}
    </Touchable>
  );
}

export const { panelStyle, titleStyle } = StyleSheet.create({
  panelStyle: {
    ...forcedEdge,
    height: isiPhoneWithNotch ? 83 : 64,
    paddingTop: 15,
    paddingHorizontal: 8,
    alignItems: 'center',
    backgroundColor: color.navyBlue,
  },
  titleStyle: { fontWeight: '500', letterSpacing: 0.5, lineHeight: 32, textAlign: 'center' },
});
