import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { SafeAreaContainer } from '@/ui/SafeAreaContainer';
import { HeadlineBold24 } from '@/ui/typography';

type NotificationPageProps = {
  testID: string;
  title?: string;
  children?: ReactNode;
  /** Stays at the foot of the page. */
  buttons?: ReactNode;
};

/** A page about notifications, as large as the window. */
export const NotificationPage = ({ testID, title, children, buttons }: NotificationPageProps) => (
  <SafeAreaContainer testID={testID} style={styles.page}>
    <ScrollView style={styles.scroll} contentContainerStyle={styles.column}>
      {title && (
        <HeadlineBold24 role="heading" style={styles.title}>
          {title}
        </HeadlineBold24>
      )}
      {children}
    </ScrollView>
    <View style={[styles.column, styles.foot]}>{buttons}</View>
  </SafeAreaContainer>
);

const column = {
  width: '100%',
  maxWidth: 560,
  alignSelf: 'center',
  paddingHorizontal: 24,
} as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorPalette.white },
  scroll: { flex: 1 },
  column: { ...column, paddingTop: 70, paddingBottom: 24 },
  foot: { paddingTop: 8, paddingBottom: 8 },
  title: { color: ColorPalette.black, marginBottom: 16 },
});
