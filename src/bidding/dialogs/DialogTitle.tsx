/*
 * Draws a centred heading of at most three lines, with the full text as its accessibility label,
 * so that a screen reader isn't bound by the cut.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/AppText';

/** The heading of the bidding dialogs. */
export const DialogTitle = ({ children }: { children: string }) => (
  <AppText
    size={20}
    font="MercuryDisplaySemiBold"
    numberOfLines={3}
    accessibilityLabel={children}
    role="heading"
    style={styles.title}
  >
    {children}
  </AppText>
);

const styles = StyleSheet.create({
  title: { textAlign: 'center', lineHeight: 26, marginTop: 8, marginBottom: 16 },
});
