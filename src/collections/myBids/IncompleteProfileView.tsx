/*
 * Fills a tab with an icon, a message and one button, and leaves the way to the missing details to
 * the caller's onProfileComplete.
 */
import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { PrimaryButton } from '@/ui/buttons/PressableButton';
import { ProfileIcon } from '@/ui/icons';
import { BodyRegular15 } from '@/ui/typography';

/** For clients who may not bid yet: it leads to what is missing. */
export const IncompleteProfileView = ({ onProfileComplete }: { onProfileComplete: () => void }) => (
  <View testID="IncompleteProfileView" style={styles.column}>
    <ProfileIcon />
    <BodyRegular15 style={styles.message}>
      {StringConstants.myBidIncompleteAccountMessage()}
    </BodyRegular15>
    <PrimaryButton
      size="large"
      testID="ProfileComplete_Button"
      label={StringConstants.myBidIncompleteAccountCTAText()}
      onPress={onProfileComplete}
    />
  </View>
);

/**
 * The column takes all the height it is given and centres its parts in it; the message stops
 * growing at a width of 327, so its lines stay short on wide screens.
 */
const styles = StyleSheet.create({
  column: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    paddingHorizontal: 24,
  },
  message: { maxWidth: 327, textAlign: 'center' },
});
