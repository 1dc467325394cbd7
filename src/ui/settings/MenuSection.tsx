import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../AppText';
import { color } from '../theme';
import { settingsLine } from './SettingsRows';

/** Rows of `SettingsRows` under a title. */
export const MenuSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <View style={settingsLine}>
      <AppText
        role="heading"
        font="BentonSansRegular"
        color={color.black80}
        numberOfLines={1}
        style={styles.title}
      >
        {title}
      </AppText>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { marginVertical: 8 }, title: { flex: 1 } });
