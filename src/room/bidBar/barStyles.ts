import { StyleSheet } from 'react-native';
import { color, forcedEdge } from '@/ui/theme';
import { isiPhoneWithNotch } from '@/utils';

/** On an iPhone with a notch the bars stand on the strip that the system keeps for itself. */
export const systemStrip = isiPhoneWithNotch ? 20 : 0;
export const barHeight = 80 + systemStrip;

/** The box that covers the bar while the room is being connected. */
export const coverHeight = 98;

/** What all bars at the foot of the room have in common. */
export const barStyles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    width: '100%',
    height: barHeight,
    backgroundColor: color.whiteSix,
    borderTopWidth: 1,
    borderTopColor: color.lightGray,
  },
  notice: { alignItems: 'center', justifyContent: 'center' },
  bid: { justifyContent: 'space-between', padding: 16 },
});

export const barButtonStyles = StyleSheet.create({
  box: { width: 179, height: 48, borderRadius: 4, overflow: 'hidden' },
  plain: {
    ...forcedEdge,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.navy100,
  },
});

/** So far off a button it is still held. Who slides further has thought better of it. */
export const margin = 20;

/** How a button gives way under the finger. */
export const pressing = { duration: 100 };
