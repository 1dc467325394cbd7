import { StyleSheet, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { FeatureFlagStore } from '@/core/featureFlags';
import { useObservable } from '@/core/stores/observable';
import { AppText } from '@/ui/AppText';

export const FeatureFlagList = () =>
  useObservable(FeatureFlagStore).map(({ id, featureFlag }, place) => (
    <View key={place} style={styles.row}>
      {[id, String(featureFlag)].map((text) => (
        <AppText key={text} size={14} font="BentonSansRegular">
          {text}
        </AppText>
      ))}
    </View>
  ));

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: 4,
    paddingBottom: 2,
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.grey40,
  },
});
