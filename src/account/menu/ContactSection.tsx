import { useState } from 'react';
import { ClientCarePhoneLine } from '@/bidding/dialogs/ClientCarePhoneLine';
import { StringConstants } from '@/localisation/stringConstants';
import { ImageTable } from '@/ui/images';
import { SwipeableModal } from '@/ui/layers/SwipeableModal';
import { MenuSection } from '@/ui/settings/MenuSection';
import * as SettingsRows from '@/ui/settings/SettingsRows';

/** The ways to reach the house. */
export function ContactSection({ onEmail }: { onEmail: () => void }) {
  const [showsNumbers, setShowsNumbers] = useState(false);
  return (
    <MenuSection title={StringConstants.contactUs()}>
      <SettingsRows.Navigation
        title={StringConstants.byPhone()}
        icon={ImageTable.iconPhone}
        onPress={() => setShowsNumbers(true)}
      />
      <SettingsRows.Navigation
        title={StringConstants.byEmail()}
        icon={ImageTable.iconEmail}
        onPress={onEmail}
      />
      <SwipeableModal
        visible={showsNumbers}
        onRequestClose={() => setShowsNumbers(false)}
        title={StringConstants.phoneNumberModalMessage()}
        closeText={StringConstants.close()}
        hasCloseButtonTopMargin
        roundedCorners
      >
        {['UK', 'US', 'HK'].map((country) => (
          <ClientCarePhoneLine key={country} country={country} pageName="AccountMenu" />
        ))}
      </SwipeableModal>
    </MenuSection>
  );
}
