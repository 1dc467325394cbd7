import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LoginScreenSource, OnlineBidsSource, onlineBidsScreenArgs } from '@/analytics/enums';
import { connectionLost } from '@/core/connectionLost';
import { getHasBuildTypeRelease } from '@/core/settings/environment';
import { useObservable } from '@/core/stores/observable';
import { useStore } from '@/core/stores/useStore';
import { useVersionNumber } from '@/core/versionedUrls';
import { DebugMenuSection } from '@/devtools/DebugMenuSection';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { logInToOnboarding } from '@/login/onboarding';
import { navigateToModal, navigateToScreen } from '@/navigation/commands';
import { PageRow } from '@/navigation/PageRow';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useTopBarButtons } from '@/navigation/screenLifecycle';
import { buttonType } from '@/navigation/topBar';
import { useOnResume } from '@/navigation/useVisit';
import { hasToken, retryTokenRefresh, useClientState } from '@/session/authIndex';
import * as UserContext from '@/session/user/userContext';
import { isAllowedToPay } from '@/session/user/userRules';
import * as UserStore from '@/session/user/userStore';
import { ImageTable } from '@/ui/images';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { MenuSection } from '@/ui/settings/MenuSection';
import * as SettingsRows from '@/ui/settings/SettingsRows';
import { color } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { LegalSection } from '../settings/LegalSection';
import { promptLogout, sendEmailEnquiry } from './accountActions';
import { AccountMenuHeader } from './AccountMenuHeader';
import { AccountStatusCallToAction } from './AccountStatusCallToAction';
import { AccountVersionLine } from './AccountVersionLine';
import { CheckForUpdateRow } from './CheckForUpdateRow';
import { ContactSection } from './ContactSection';
import { useAnimatedStatusBar } from './useAnimatedStatusBar';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    /** Told of clients who are to upload an identity document; the menu itself shows them the way. */
    Account: { navigateToIdUpload?: boolean; refreshTokenBeforeNavigation?: boolean };
  }
}

/** What the client may do can change on the pages that the menu opens, and at the house itself. */
const refreshClient = () => {
  if (!hasToken()) return;
  void UserStore.updateUserDetails();
  void UserStore.getUserAuctionInterestData();
};

const askWhoItIs = () => void (hasToken() ? UserContext.loadUser() : retryTokenRefresh());

/** The client's own corner: who they are, what is missing before they can bid, their pages. */
export function AccountMenu({ componentId }: ScreenProps<'Account'>) {
  const sides = useSideSpacing();
  useAnimatedStatusBar(componentId, 'light');
  useOnResume(refreshClient);
  useEffect(() => {
    // Not while the menu is still coming into view.
    const timer = setTimeout(refreshClient, 1000);
    return () => clearTimeout(timer);
  }, []);
  useTopBarButtons((buttonId) => {
    if (buttonId === buttonType.Settings) void navigateToScreen('AccountSettings', componentId);
  });

  const client = useClientState();
  const isClient = client !== 'visitor';
  const hasLoadFailed = useObservable(UserContext.hasLoadFailed);
  const hasDetails = useStore(UserStore.InternalStore, ({ status }) => status !== undefined);
  const isUnknown = isClient && !hasDetails && (hasLoadFailed || client === 'without token');
  return (
    <View style={styles.screen}>
      {isClient && <Head componentId={componentId} />}
      <ScrollView contentContainerStyle={sides.padding}>
        {isUnknown && <FailedToLoad error={connectionLost()} onRetry={askWhoItIs} />}
        {isClient ? <ClientRows /> : <VisitorRows componentId={componentId} />}
        <ContactSection onEmail={sendEmailEnquiry} />
        {!getHasBuildTypeRelease() && <DebugMenuSection componentId={componentId} />}
        <View style={styles.version}>
          <AccountVersionLine />
        </View>
      </ScrollView>
    </View>
  );
}

function Head({ componentId }: { componentId: string }) {
  const { profile, status } = useStore(UserStore.InternalStore, (user) => user);
  const { preferred, preferredTier, fullName } = profile;
  return (
    <AccountMenuHeader
      {...profile}
      isPreferred={preferred}
      onPreferredButtonPress={() =>
        void navigateToScreen('PreferredCard', componentId, {
          fullName,
          accountStatus: status,
          preferredTier,
          source: 'Account',
        })
      }
    />
  );
}

function ClientRows() {
  const user = useStore(UserStore.InternalStore, (state) => state);
  const pageArguments = { codePushBundleVersion: useVersionNumber() ?? 'store' };
  return (
    <>
      <AccountStatusCallToAction
        status={user.status}
        // Nobody is asked for a document that the house only couldn't look up.
        hasIdentification={user.contact?.hasIdentificationV2 !== false}
        idStatus={UserStore.checkIdentityDocumentStatus(user.identityDocumentSummary)}
        handleContactUs={sendEmailEnquiry}
      />
      <MenuSection title={StringConstants.accountActivity()}>
        <PageRow
          title={StringConstants.myBids()}
          page="MyBidsScreen"
          passProps={onlineBidsScreenArgs(OnlineBidsSource.MY_ACCOUNT)}
        />
        <PageRow
          title={StringConstants.myOpenInvoices()}
          page="InvoiceList"
          passProps={pageArguments}
          active={isAllowedToPay(user.status)}
        />
        <SettingsRows.Navigation
          title={textsOf('AccountMenu').myViewingRoom_string()}
          active={user.isAssignedToFactSheets}
          onPress={() => void navigateToModal('FactSheetList', pageArguments)}
        />
        <PageRow title={StringConstants.myProfile()} page="MyProfile" passProps={pageArguments} />
        <PageRow title={StringConstants.settings()} page="AccountSettings" />
        <CheckForUpdateRow />
        <SettingsRows.Navigation title={StringConstants.logOut()} onPress={promptLogout} />
      </MenuSection>
    </>
  );
}

const VisitorRows = ({ componentId }: { componentId: string }) => (
  <>
    <MenuSection title={StringConstants.accountActivity()}>
      <SettingsRows.Navigation
        title={StringConstants.login()}
        icon={ImageTable.userLineNavy}
        onPress={() => logInToOnboarding({ source: LoginScreenSource.MY_ACCOUNT, componentId })}
      />
      <PageRow title={StringConstants.language()} icon={ImageTable.languageLine} page="Language" />
      <PageRow title={StringConstants.currency()} icon={ImageTable.currencyIcon} page="Currency" />
      <CheckForUpdateRow icon={ImageTable.downloadIcon} />
    </MenuSection>
    <LegalSection />
  </>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.white },
  version: { alignItems: 'center', marginTop: 96, marginBottom: 24 },
});
