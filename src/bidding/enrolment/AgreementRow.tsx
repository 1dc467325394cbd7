import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { AgreementCheckbox } from './AgreementCheckbox';

type Props = { onCheck: () => void; isChecked: boolean; label: string; children: ReactNode };

/** A box to tick, with the small print that it stands for. */
export const AgreementRow = ({ onCheck, isChecked, label, children }: Props) => (
  <View style={styles.row}>
    <AgreementCheckbox onPress={onCheck} isChecked={isChecked} accessibilityLabel={label} />
    <AppText size={12} font="BentonSansRegular" color={color.grey90} style={styles.text}>
      {children}
    </AppText>
  </View>
);

/** A part of the small print that leads to the page it names. */
export const AgreementLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <AppText
    size={12}
    font="BentonSansBold"
    color={color.grey90}
    role="link"
    style={styles.link}
    onPress={onPress}
  >
    {text}
  </AppText>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 8 },
  text: { flex: 1, lineHeight: 16 },
  link: { textDecorationLine: 'underline', lineHeight: 16 },
});
