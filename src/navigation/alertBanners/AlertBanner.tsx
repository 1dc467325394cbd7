import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useObservable } from '@/core/stores/observable';
import { StringConstants } from '@/localisation/stringConstants';
import type { VisibleAlert } from '@/session/globalStore/reducers/alertBanners';
import { AppText } from '@/ui/AppText';
import { images } from '@/ui/images';
import { MovingView } from '@/ui/layers/MovingView';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import {
  closeAlert,
  endRemovedAlert,
  entryTime,
  exitTime,
  finishAlert,
  leavingAlerts,
  startAlert,
} from './alertRuns';

const above = { opacity: 0, transform: [{ translateY: '-100%' as const }] };
const inPlace = { opacity: 1, transform: [{ translateY: '0%' as const }] };

const entry = {
  animationName: { from: above, to: inPlace },
  animationDuration: entryTime,
  animationTimingFunction: 'ease',
} as const;
const exit = {
  animationName: { from: inPlace, to: above },
  animationDuration: exitTime,
  animationFillMode: 'forwards',
} as const;

export function AlertBanner({ alert }: { alert: VisibleAlert }) {
  const { label, backgroundColor, textColor, onTap, renderMessage } = alert;
  const insets = useSafeAreaInsets();
  // A screen that opens while the alert is shown has it in place at once.
  const [isNew] = useState(!alert.animationStarted);
  const isLeaving = useObservable(leavingAlerts).has(alert.id);
  useEffect(() => {
    startAlert(alert);
    return () => endRemovedAlert(alert.id);
  }, [alert]);

  const tap = () => {
    finishAlert(alert);
    onTap?.();
  };
  const message = renderMessage?.() ?? (
    <AppText h4 font="BentonSansMedium" color={textColor ?? color.white} style={styles.text}>
      {label}
    </AppText>
  );

  return (
    <View style={styles.clip}>
      <MovingView
        style={[
          { backgroundColor: backgroundColor ?? color.strawberry },
          isLeaving ? exit : isNew && entry,
        ]}
      >
        <View style={[styles.row, { paddingTop: 16 + insets.top }]}>
          {onTap ? <Touchable onPress={tap}>{message}</Touchable> : message}
          <Touchable
            style={[styles.close, { top: insets.top }]}
            hitSlop={8}
            accessibilityLabel={StringConstants.close()}
            onPress={() => closeAlert(alert)}
          >
            <Image source={images.closeXSmall} tintColor={textColor ?? color.white} />
          </Touchable>
        </View>
      </MovingView>
    </View>
  );
}

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  row: { paddingLeft: 16, paddingRight: 48, paddingBottom: 14 },
  text: { top: -3, lineHeight: 22, letterSpacing: 0.2 },
  close: { position: 'absolute', right: 16, bottom: 0, justifyContent: 'center' },
});
