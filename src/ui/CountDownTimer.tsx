import { StyleSheet, View } from 'react-native';
import type { Moment } from '@/core/moment';
import { useClock } from '@/core/useClock';
import { formatDuration } from '@/core/utilities';
import { AppText } from './AppText';
import { colorToText } from './theme';
import type { ColorName, FontName } from './theme';

type CountDownTimerProps = {
  countDownDate: Moment;
  label?: string;
  /** Shown once a second or less is left. */
  fallback?: string;
  fontSize?: number;
  countDownColor?: ColorName;
  labelFont?: FontName;
  labelColor?: ColorName;
  timerFirstThenLabel?: boolean;
};

export function CountDownTimer(props: CountDownTimerProps) {
  const { countDownDate, label, fontSize = 10, timerFirstThenLabel = false } = props;
  const color = colorToText(props.countDownColor ?? 'RustyRed');
  const timeLeft = countDownDate.valueOf() - useClock();
  if (timeLeft <= 1000)
    return (
      <AppText font="BentonSansRegular" color={color} size={fontSize}>
        {props.fallback}
      </AppText>
    );
  const parts = [
    <AppText
      key="label"
      font={props.labelFont ?? 'BentonSansMedium'}
      color={colorToText(props.labelColor ?? 'Black90')}
      size={fontSize}
      style={timerFirstThenLabel ? { marginLeft: 4 } : { marginRight: 4 }}
    >
      {label}
    </AppText>,
    <AppText key="timer" font="MuliBold" color={color} size={fontSize} style={styles.timer}>
      {formatDuration(timeLeft)}
    </AppText>,
  ];
  return <View style={styles.row}>{timerFirstThenLabel ? parts.reverse() : parts}</View>;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  timer: { letterSpacing: 0.5, marginTop: -1 },
});
