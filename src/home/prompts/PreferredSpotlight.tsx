import { useEffect, useEffectEvent, useState, type RefObject } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { spotlightInteractionEvent, spotlightViewedEvent } from '@/analytics/eventBuilders/home';
import { trackEvent } from '@/analytics/tracker';
import { StringConstants } from '@/localisation/stringConstants';
import { navigateToModal } from '@/navigation/commands';
import { PrimaryButton } from '@/ui/buttons/PressableButton';
import { AccountIcon } from '@/ui/icons';
import { Layer } from '@/ui/layers/Layer';
import { OverlayModal } from '@/ui/layers/OverlayModal';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular15, Headline24 } from '@/ui/typography';
import { preferredSpotlightSeenVar } from './useShowPreferredSpotlightModal';

export type SpotlightPlaces = {
  /** What fills the window, and the account button in it. */
  screen: RefObject<View | null>;
  accountButton: RefObject<View | null>;
};

const discSize = 46;
const type = 'Preferred';

/** Where the disc around the account button stands, wherever the window puts that button. */
function useDiscPlace({ screen, accountButton }: SpotlightPlaces) {
  const { width, height } = useWindowDimensions();
  const [place, setPlace] = useState<{ left: number; top: number }>();
  useEffect(() => {
    if (!screen.current) return;
    accountButton.current?.measureLayout(screen.current, (x, y, buttonWidth, buttonHeight) =>
      setPlace({
        left: x + (buttonWidth - discSize) / 2,
        top: y + (buttonHeight - discSize) / 2,
      }),
    );
  }, [screen, accountButton, width, height]);
  return place;
}

const dimmingTime = 300;

/** Shows a member, once, that their card is behind the account button: all else is dimmed. */
export function PreferredSpotlight({
  onClose,
  ...places
}: SpotlightPlaces & { onClose: () => void }) {
  const disc = [styles.disc, useDiscPlace(places)];
  const [stage, setStage] = useState<'dimming' | 'open' | 'closing'>('dimming');
  const [leadsToAccount, setLeadsToAccount] = useState(false);
  const title = StringConstants.preferredPopupTitle();
  const subtitle = StringConstants.preferredPopupSubtitle();

  const begin = useEffectEvent(() => {
    preferredSpotlightSeenVar.change(() => true);
    trackEvent(spotlightViewedEvent(title, subtitle, type));
  });
  useEffect(() => {
    begin();
    const timer = setTimeout(() => setStage('open'), dimmingTime);
    return () => clearTimeout(timer);
  }, []);

  const close = (toAccount: boolean) => {
    setLeadsToAccount(toAccount);
    setStage('closing');
  };
  const closed = () => {
    trackEvent(spotlightInteractionEvent(leadsToAccount ? 'Account button' : 'Ok button', type));
    if (leadsToAccount) setTimeout(() => void navigateToModal('Account'), 200);
    onClose();
  };

  return (
    <>
      <Layer visible={stage !== 'closing'} animationType="fade" label={title} onDismiss={closed}>
        <View style={styles.shade} />
        <View style={[disc, styles.lit]}>
          <AccountIcon width={28} height={28} color={color.black} />
        </View>
      </Layer>
      <OverlayModal
        visible={stage === 'open'}
        animationType="slide"
        closeButton={false}
        customBackground
        onRequestClose={() => close(false)}
        // The sheet's own window covers the button that is lit.
        spotlight={
          <Touchable
            testID="Spotlight_Button"
            accessibilityLabel={StringConstants.account()}
            style={disc}
            onPress={() => close(true)}
          />
        }
      >
        <View testID="BottomSheetContent" style={styles.sheet}>
          <Headline24 role="heading" style={styles.text}>
            {title}
          </Headline24>
          <BodyRegular15 style={[styles.text, styles.subtitle]}>{subtitle}</BodyRegular15>
          <PrimaryButton
            size="large"
            label={StringConstants.preferredPopupButton()}
            onPress={() => close(false)}
          />
        </View>
      </OverlayModal>
    </>
  );
}

const styles = StyleSheet.create({
  shade: { ...StyleSheet.absoluteFill, backgroundColor: color.black, opacity: 0.7 },
  disc: { position: 'absolute', width: discSize, height: discSize, borderRadius: discSize / 2 },
  lit: { alignItems: 'center', justifyContent: 'center', backgroundColor: color.white },
  sheet: { paddingTop: 16, paddingBottom: 8 },
  text: { textAlign: 'center' },
  subtitle: { marginTop: 12, marginBottom: 58, color: color.grey80 },
});
