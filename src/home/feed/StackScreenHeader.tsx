import { StyleSheet, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { BackArrowIcon } from '@/ui/BackArrowIcon';
import { Touchable } from '@/ui/Touchable';
import { NavigationBold15, NavigationMedium15 } from '@/ui/typography';

type StackScreenHeaderProps = { title: string; onGoBack: () => void; onManage: () => void };

export const StackScreenHeader = ({ title, onGoBack, onManage }: StackScreenHeaderProps) => (
  <View testID="StackScreenHeader" style={styles.row}>
    <Touchable
      accessibilityLabel={StringConstants.backButton()}
      hitSlop={12}
      style={styles.side}
      onPress={onGoBack}
    >
      <BackArrowIcon />
    </Touchable>
    <NavigationBold15 role="heading" style={styles.title}>
      {title}
    </NavigationBold15>
    <Touchable hitSlop={12} style={[styles.side, styles.right]} onPress={onManage}>
      <NavigationMedium15>{StringConstants.collectionsManage()}</NavigationMedium15>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 56,
    paddingTop: 20,
    paddingBottom: 12,
    paddingHorizontal: 16,
    backgroundColor: ColorPalette.white,
  },
  side: { flex: 1 },
  right: { alignItems: 'flex-end' },
  title: { textAlign: 'center', color: ColorPalette.grey100 },
});
