import { ScrollView, StyleSheet } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { PageRow } from '@/navigation/PageRow';
import { ImageTable } from '@/ui/images';
import { MenuSection } from '@/ui/settings/MenuSection';
import * as SettingsRows from '@/ui/settings/SettingsRows';
import { color } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { DeleteAccountModal } from './DeleteAccountModal';
import { LegalSection } from './LegalSection';
import { usePasswordChange } from './usePasswordChange';

/** What a client can set: notifications, password, language, currency, and the account's end. */
export function AccountSettings() {
  const sides = useSideSpacing();
  const { changePasswordPending, changePassword } = usePasswordChange();
  return (
    <ScrollView style={styles.screen} contentContainerStyle={sides.padding}>
      <MenuSection title={StringConstants.accountInformation()}>
        <PageRow
          title={StringConstants.notifications()}
          icon={ImageTable.notificationsBell}
          page="NotificationsSettings"
        />
        <SettingsRows.Navigation
          title={StringConstants.changePassword()}
          icon={ImageTable.lockLine}
          disabled={changePasswordPending}
          onPress={() => void changePassword()}
        />
        <PageRow
          title={StringConstants.language()}
          icon={ImageTable.languageLine}
          page="Language"
        />
        <PageRow
          title={StringConstants.currency()}
          icon={ImageTable.currencyIcon}
          page="Currency"
        />
      </MenuSection>
      <LegalSection />
      <DeleteAccountModal />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.white },
});
