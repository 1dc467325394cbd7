import { StyleSheet, type GestureResponderEvent } from 'react-native';
import { isiPhoneWithNotch } from '@/core/devices';
import { AppText } from '../AppText';
import { color } from '../theme';
import { Touchable } from '../Touchable';

type PanelButtonProps = { title: string; onPress: (event: GestureResponderEvent) => void };

/** The button across the foot of a live sale's pages. */
export const PanelButton = ({ title, onPress }: PanelButtonProps) => (
  <Touchable onPress={onPress} style={panelStyle}>
    <AppText color={color.white} style={titleStyle}>
      {title.toUpperCase()}
    </AppText>
  </Touchable>
);

export const { panelStyle, titleStyle } = StyleSheet.create({
  panelStyle: {
    height: isiPhoneWithNotch ? 83 : 64,
    paddingTop: 16,
    alignItems: 'center',
    backgroundColor: color.navyBlue,
  },
  titleStyle: { fontWeight: '500', letterSpacing: 0.5, lineHeight: 32 },
});
