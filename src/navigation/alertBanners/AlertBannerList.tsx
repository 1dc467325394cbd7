import { StyleSheet, View } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { store } from '@/session/globalStore/globalStore';
import { AlertBanner } from './AlertBanner';

/** The alerts that belong to a screen, over its content. */
export function AlertBannerList({ componentName }: { componentName: string }) {
  const alerts = useStore(store, (state) => state.alertBannerPayload.visibleAlerts);
  return (
    <View style={styles.list} pointerEvents="box-none">
      {alerts
        .filter(({ onlyFor }) => !onlyFor || onlyFor.has(componentName))
        .map((alert) => (
          <AlertBanner key={alert.id} alert={alert} />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 100 },
});
