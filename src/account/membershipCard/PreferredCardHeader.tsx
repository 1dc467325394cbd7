import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { BackArrowIcon } from '@/ui/BackArrowIcon';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';

type PreferredCardHeaderProps = { title: string; type?: string; onNavigateBack: () => void };

/** A bar with a second line under its title. */
export const PreferredCardHeader = ({ title, type, onNavigateBack }: PreferredCardHeaderProps) => (
  <View style={styles.bar}>
    <Touchable
      accessibilityLabel={StringConstants.backButton()}
      onPress={onNavigateBack}
      style={styles.side}
    >
      <BackArrowIcon />
    </Touchable>
    <View style={styles.middle}>
      <AppText role="heading" size={16} font="BentonSansBold" numberOfLines={1}>
        {title}
      </AppText>
      {type && <AppText smallText>{type}</AppText>}
    </View>
    <View style={styles.side} />
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 56, backgroundColor: color.white },
  side: { width: 48, alignItems: 'center', justifyContent: 'center' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2 },
});
