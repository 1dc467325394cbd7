import { Platform, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { FullWindowOverlay } from 'react-native-screens';
import { useObservable } from '@/core/stores/observable';
import { ComponentIdContext } from './componentId';
import { overlays } from './shownOverlays';
import { drawRegistered } from './registry';
import { useShownComponent } from './useComponents';

export function Overlays() {
  const ids = useObservable(overlays);
  if (ids.length === 0) return null;
  const shown = ids.map((id) => <Overlay key={id} id={id} />);
  // Modals of the system cover everything else on iOS.
  return Platform.OS === 'ios' ? <FullWindowOverlay>{shown}</FullWindowOverlay> : shown;
}

function Overlay({ id }: { id: string }) {
  const shown = useShownComponent(id);
  if (!shown) return null;
  const takesAll = shown.options.overlay?.interceptTouchOutside === true;
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents={takesAll ? 'auto' : 'box-none'}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <ComponentIdContext.Provider value={id}>
          {drawRegistered(shown.name, { ...shown.passProps, componentId: id })}
        </ComponentIdContext.Provider>
      </SafeAreaProvider>
    </View>
  );
}
