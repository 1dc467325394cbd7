import { useEffect } from 'react';
import type { ReactNode } from 'react';
import { Keyboard, Modal, Platform } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { FullWindowOverlay } from 'react-native-screens';
import { goBack } from '@/platform/backChain';
import { useAnnounce } from '@/platform/useAnnounce';
import { GestureRoot } from './GestureRoot';

export type LayerWindowProps = {
  children: ReactNode;
  /** What a screen reader calls the dialog. */
  label?: string;
  /** It is still seen, but nobody is to press anything there any more. */
  isLeaving?: boolean;
};

/**
 * The place over everything else, bars and modals included. A modal of the system would stay
 * behind on iOS when another one opens or the root changes in the same moment. It reaches under the
 * notch and the system's bars, also where the screen that opens it stands between bars of the app.
 */
export function LayerWindow({ children, label }: LayerWindowProps) {
  // A browser does so by itself.
  useAnnounce(Platform.OS === 'web' ? undefined : label);
  // On iOS the keyboard of a field beneath would stay, and lie over the foot of the layer.
  useEffect(() => Keyboard.dismiss(), []);
  const content = (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <GestureRoot style={{ flex: 1 }}>{children}</GestureRoot>
    </SafeAreaProvider>
  );
  return Platform.OS === 'ios' ? (
    <FullWindowOverlay>{content}</FullWindowOverlay>
  ) : (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={goBack}>
      {content}
    </Modal>
  );
}
