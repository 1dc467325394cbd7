/*
 * Draws the button that opens the filters, with a different icon while filters are in force.
 */
import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { TertiaryButton } from '@/ui/buttons/PressableButton';
import { Filter24, Filter24Selected } from '@/ui/iconSet';
import { color } from '@/ui/theme';

type FilterButtonProps = {
  onPress: () => void;
  hasText?: boolean;
  /** Whether filters are in force. */
  hasFilters?: boolean;
};

/**
 * Without `hasText` only the icon is visible, so the accessibility label is set regardless and
 * screen readers still have a name to announce.
 */
export const FilterButton = ({ onPress, hasText, hasFilters }: FilterButtonProps) => (
  <View style={styles.box}>
    <TertiaryButton
      size="small"
      icon={hasFilters ? <Filter24Selected /> : <Filter24 />}
      label={hasText ? StringConstants.filterTitle() : undefined}
      accessibilityLabel={StringConstants.filterTitle()}
      pressColor={color.transparent}
      onPress={onPress}
    />
  </View>
);

const styles = StyleSheet.create({ box: { width: 45, alignItems: 'flex-end' } });
