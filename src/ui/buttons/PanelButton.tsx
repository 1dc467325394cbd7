import { StyleSheet, View } from 'react-native';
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

/** The button across the foot of a live sale's pages. */
export const PanelButton = ({ title, onPress, loading = false }: PanelButtonProps) => (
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
      <AppText color={color.white} style={titleStyle}>
        {title.toUpperCase()}
      </AppText>
    )}
  </Touchable>
);

export const { panelStyle, titleStyle } = StyleSheet.create({
  panelStyle: {
    ...forcedEdge,
    height: isiPhoneWithNotch ? 83 : 64,
    paddingTop: 15,
    alignItems: 'center',
    backgroundColor: color.navyBlue,
  },
  titleStyle: { fontWeight: '500', letterSpacing: 0.5, lineHeight: 32 },
});
