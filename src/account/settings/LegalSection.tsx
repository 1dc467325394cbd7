import { AccountMenu } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { openWebView } from '@/navigation/webPages';
import { MenuSection } from '@/ui/settings/MenuSection';
import * as SettingsRows from '@/ui/settings/SettingsRows';

/** What the house's site says about its terms and about personal data. */
export const LegalSection = () => (
  <MenuSection title={StringConstants.legal()}>
    <SettingsRows.Navigation
      title={StringConstants.privacyPolicy()}
      onPress={() => openWebView({ url: AccountMenu.privacyPolicyUrl })}
    />
    <SettingsRows.Navigation
      title={StringConstants.termsAndConditions()}
      onPress={() => openWebView({ url: AccountMenu.termsAndConditionsURL })}
    />
  </MenuSection>
);
