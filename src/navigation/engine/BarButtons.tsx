import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import type { TopBarButton, TopBarOptions } from '../options';
import { buttonType } from '../topBar';
import { topBarButtonPressed } from './events';
import { drawInBar } from './registry';

/** What a button without a text says to those who don't see its picture. */
const labels: Partial<Record<string, () => string>> = {
  [buttonType.DismissModal]: StringConstants.close,
  dismissAllModals: StringConstants.close,
  [buttonType.Close]: StringConstants.close,
  [buttonType.Settings]: StringConstants.settings,
  [buttonType.Share]: StringConstants.share,
  [buttonType.Burger]: textsOf('Navigation_Screens').lots_string,
};

type IconProps = { source?: ImageSourcePropType; tint?: string; size?: number };

/** Safari doesn't paint a picture anew of which only the tint has changed. */
export const BarIcon = ({ source, tint, size = 20 }: IconProps) => (
  <Image
    key={tint}
    source={source}
    style={{ width: size, height: size }}
    tintColor={tint}
    resizeMode="contain"
  />
);

type BackButtonProps = { look: TopBarOptions['backButton']; onPress: () => void };

export const BackButton = ({ look = {}, onPress }: BackButtonProps) => (
  <Touchable
    style={styles.button}
    testID={look.testID ?? 'back-button'}
    accessibilityLabel={StringConstants.backButton()}
    onPress={onPress}
  >
    {look.icon ? <BarIcon source={look.icon} tint={look.color ?? color.navy100} /> : null}
  </Touchable>
);

function BarButton({ button, componentId }: { button: TopBarButton; componentId: string }) {
  const { id, icon, text = '', enabled = true, disabledColor = button.color } = button;
  const tint = enabled ? button.color : disabledColor;
  return (
    <Touchable
      style={styles.button}
      disabled={!enabled}
      testID={button.testID ?? id}
      accessibilityLabel={button.accessibilityLabel ?? (text || labels[id]?.())}
      onPress={() => topBarButtonPressed.emit({ buttonId: id, componentId })}
    >
      {icon ? (
        <BarIcon source={icon} tint={button.disableIconTint ? undefined : tint} />
      ) : (
        <AppText color={tint}>{text}</AppText>
      )}
    </Touchable>
  );
}

export const BarButtons = (props: { buttons?: TopBarButton[]; componentId: string }) =>
  props.buttons?.map((button) =>
    button.component ? (
      drawInBar(button.component, `${button.id}-${props.componentId}`)
    ) : (
      <BarButton key={button.id} button={button} componentId={props.componentId} />
    ),
  );

const styles = StyleSheet.create({
  button: { minWidth: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
