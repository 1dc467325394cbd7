import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { accountDelete } from '@/analytics/screenAnalytics';
import { DeleteCustomerProfile } from '@/api/deleteAccount';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { whenInView } from '@/navigation/commands';
import { useComponentId } from '@/navigation/screenLifecycle';
import { showAlert } from '@/platform/alert';
import { isLoggedIn, logout, startRefreshPromise } from '@/session/auth';
import { runOrder } from '@/session/orders';
import { sessionGuard } from '@/session/sessionCounter';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';

/** An account that is gone gets no new token. That ends the session, and nothing else is left to do. */
async function isAccountGone(): Promise<boolean> {
  await startRefreshPromise();
  const isGone = !isLoggedIn();
  if (isGone) accountDelete();
  return isGone;
}

/** Whether the house has ended the client's account. */
async function deleteAccount(): Promise<boolean> {
  const answer = await runOrder(DeleteCustomerProfile, {}, isAccountGone);
  if (answer.ok) return answer.value?.deleteCustomerProfile ?? true;
  logException({
    error: answer.error,
    errorMessage: 'Failed to get result after mutation deleteCustomerProfile',
    metadata: { level: Severity.Info, tags: { section: Section.Delete_Account } },
  });
  return false;
}

/** Asks before it ends the client's account; afterwards the device is signed out. */
export function DeleteAccountModal() {
  const [state, setState] = useState<'waiting' | 'running' | 'deleted'>('waiting');
  const componentId = useComponentId();
  if (state === 'deleted') return null;

  const run = async (sameSession: () => boolean) => {
    if (!sameSession()) return;
    setState('running');
    const isDeleted = await deleteAccount();
    setState(isDeleted ? 'deleted' : 'waiting');
    if (!sameSession()) return;
    if (isDeleted) {
      accountDelete();
      logout().catch(() => undefined);
    } else {
      const show = () =>
        showAlert(
          StringConstants.accountDeletion(),
          StringConstants.changePasswordAlertErrorDescription(),
        );
      whenInView(componentId, show, true);
    }
  };
  const ask = () => {
    // By the time of the answer, the house's as well, another client may have signed in.
    const sameSession = sessionGuard();
    showAlert(
      StringConstants.accountDeletionTitle(),
      StringConstants.accountDeletionDescription(),
      [{ text: 'Yes', onPress: () => void run(sameSession) }, { text: 'No' }],
      { cancelable: true },
    );
  };

  const isRunning = state === 'running';
  return (
    <View style={styles.place}>
      <Touchable
        onPress={ask}
        disabled={isRunning}
        accessibilityState={{ disabled: isRunning, busy: isRunning }}
        style={[styles.button, isRunning && styles.atRest]}
      >
        <AppText size={16} font="BentonSansRegular" color={color.navyBlue}>
          {StringConstants.accountDeletion()}
        </AppText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    marginTop: 24,
    marginBottom: 64,
    borderBottomWidth: 1,
    borderBottomColor: color.black30,
  },
  button: { alignSelf: 'center', padding: 16 },
  atRest: { opacity: 0.5 },
});
