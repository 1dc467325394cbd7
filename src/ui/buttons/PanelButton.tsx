import { StyleSheet, View } from 'react-native';
import { isiPhoneWithNotch } from '@/core/devices';
import { AppText } from '../AppText';
import { QuorlensActivityIndicator } from '../loading/QuorlensActivityIndicator';
import { color, forcedEdge } from '../theme';
import { Touchable } from '../Touchable';
import { useIsNarrow } from '../useSideSpacing';

type PanelButtonProps = {
  title: string;
  onPress: () => void;
  /** A spinner in place of the title. */
  loading?: boolean;
};

/** The button across the foot of a live sale's pages. */
export function PanelButton({ title, onPress, loading = false }: PanelButtonProps) {
  // The longest title would need a second line, for which there is no room.
  const smallText = useIsNarrow();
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
        <AppText smallText={smallText} color={color.white} style={titleStyle}>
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
