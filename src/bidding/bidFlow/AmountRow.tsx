import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';

type AmountRowProps = {
  /** Without its colon. */
  label: string;
  value: string;
  look?: 'strong' | 'plain' | 'quiet';
  /** What stands below the value. */
  children?: ReactNode;
};

const looks = {
  strong: ['BentonSansMedium', color.black90],
  plain: ['BentonSansRegular', color.black90],
  quiet: ['BentonSansRegular', color.black80],
} as const;

/** One line of a bid's reckoning. */
export function AmountRow({ label, value, look = 'plain', children }: AmountRowProps) {
  const [font, paint] = looks[look];
  return (
    <View style={styles.row}>
      <AppText font={font} color={paint} style={styles.label}>
        {`${label}:`}
      </AppText>
      <View style={styles.values}>
        <AppText font={font} color={paint} style={styles.value}>
          {value}
        </AppText>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  label: { flexShrink: 1, lineHeight: 20 },
  values: { alignItems: 'flex-end' },
  value: { lineHeight: 20, textAlign: 'right' },
});
