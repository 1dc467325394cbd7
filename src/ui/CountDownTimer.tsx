import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Moment } from '@/core/moment';
import { formatDuration } from '@/core/utilities';
import { AppText } from './AppText';
import { colorToText } from './theme';
import type { ColorName } from './theme';

type CountDownTimerProps = {
  countDownDate: Moment;
  label?: string;
  /** Shown once a second or less is left. */
  fallback?: string;
  fontSize?: number;
  countDownColor?: ColorName;
  labelColor?: ColorName;
};

export function CountDownTimer(props: CountDownTimerProps) {
  const { countDownDate, label, fontSize = 10 } = props;
  const color = colorToText(props.countDownColor ?? 'RustyRed');
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const ticking = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(ticking);
  }, []);

  const timeLeft = countDownDate.valueOf() - now;
  if (timeLeft <= 1000)
    return (
      <AppText font="BentonSansRegular" color={color} size={fontSize}>
        {props.fallback}
      </AppText>
    );
  return (
    <View style={styles.row}>
      <AppText
        font="BentonSansMedium"
        color={colorToText(props.labelColor ?? 'Black90')}
        size={fontSize}
        style={styles.label}
      >
        {label}
      </AppText>
      <AppText font="MuliBold" color={color} size={fontSize} style={styles.timer}>
        {formatDuration(timeLeft)}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { marginRight: 4 },
  timer: { letterSpacing: 0.5, marginTop: -1 },
});
