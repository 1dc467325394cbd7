import { useContext } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { isAndroid, isiPhoneWithNotch, isTablet } from '@/core/devices';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { AppText } from '../AppText';
import { color } from '../theme';

/** Where a panel lies in its layer: at the foot of a phone, in the middle of a tablet. */
export const placeOfPanel = StyleSheet.create({
  column: isTablet
    ? { flex: 1, alignItems: 'center', justifyContent: 'center' }
    : { flex: 1, justifyContent: 'flex-end' },
}).column;

/** No wider than the window, which tablets can make as narrow as a phone's. */
export const panelWidth = { width: '100%', maxWidth: isTablet ? 496 : undefined } as const;

/** What the system's own buttons cover at the foot of an Android phone. */
export function useBottomBar(): number {
  const insets = useContext(SafeAreaInsetsContext);
  return isAndroid && !isTablet ? (insets?.bottom ?? 0) : 0;
}

/** Lifts what stands at the foot of a layer above them. */
export const BottomBarSpace = () => <View style={{ height: useBottomBar() }} />;

type TopCorners = 'square' | 'round' | 'as the others';

const topRadius = { square: 0, round: 16, 'as the others': undefined };

type PanelProps = { title?: string; topCorners: TopCorners; children: ReactNode };

/** The white panel of dialogs, with its heading. */
export const Panel = ({ title, topCorners, children }: PanelProps) => (
  <View
    style={[
      styles.panel,
      {
        paddingBottom: useBottomBar() + (isiPhoneWithNotch ? 24 : 0),
        borderTopLeftRadius: topRadius[topCorners],
        borderTopRightRadius: topRadius[topCorners],
      },
    ]}
  >
    <View style={[styles.inside, useSideSpacing(64).padding]}>
      {title ? (
        <AppText h3 font="MercuryDisplaySemiBold" style={styles.title}>
          {title}
        </AppText>
      ) : null}
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    ...panelWidth,
    backgroundColor: color.white,
    borderRadius: isTablet ? 14 : 0,
    // Some panels float over a screen that isn't dimmed.
    boxShadow: isTablet ? '0 8px 32px rgba(0, 0, 0, 0.16)' : undefined,
  },
  inside: { paddingVertical: 16 },
  title: { textAlign: 'center', marginVertical: 8, letterSpacing: 0.4 },
});
