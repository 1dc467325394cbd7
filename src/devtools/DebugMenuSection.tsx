import { navigateToModal, popToScreen } from '@/navigation/commands';
import { PageRow } from '@/navigation/PageRow';
import { CollapsibleBlock } from '@/ui/CollapsibleBlock';
import { MenuSection } from '@/ui/settings/MenuSection';
import * as SettingsRows from '@/ui/settings/SettingsRows';
import { factoryReset } from './factoryReset';
import { FeatureFlagList } from './FeatureFlagList';

/** What developers have below the account menu; builds for the app stores leave it out. */
export const DebugMenuSection = ({ componentId }: { componentId: string }) => (
  <>
    <MenuSection title="Debug Switches">
      <PageRow title="Switch APIS" page="ApiSwitch" />
      <PageRow title="Switch Branch" page="BranchSwitch" />
      <PageRow title="Debug push notifications" page="DebugPushNotificationsScreen" />
      <PageRow title="Debug error monitoring" page="DebugErrorMonitoring" />
      <PageRow title="Test Review Modal" page="TestReviewModalScreen" />
      <CollapsibleBlock title="Feature Flags" initiallyCollapsed>
        <FeatureFlagList />
      </CollapsibleBlock>
    </MenuSection>
    <MenuSection title="Screens and components">
      <SettingsRows.Navigation
        title="Refinitiv Id Upload webview"
        onPress={() => void navigateToModal('RefinitivIdUpload')}
      />
      <PageRow title="Quick Save" page="QuickSave" />
      <PageRow
        title="Boomerang Screen"
        page="BoomerangScreen"
        passProps={{ onFinish: () => void popToScreen(componentId) }}
      />
      <PageRow title="Lobby Screen" page="LobbyScreen" />
      <PageRow title="Onboarding Screen" page="OnboardingScreen" />
      <PageRow title="Product Detail Screen" page="ProductDetailScreen" />
      <SettingsRows.Navigation title="Factory Reset" onPress={factoryReset} />
    </MenuSection>
  </>
);
