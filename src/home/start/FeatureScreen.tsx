import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { isiPhoneWithNotch, isTablet } from '@/core/devices';
import { textsOf } from '@/localisation/translations';
import * as AppNavigation from '@/navigation/commands';
import { useTopBarButtons } from '@/navigation/screenLifecycle';
import { AppText } from '@/ui/AppText';
import { HouseButton } from '@/ui/buttons/HouseButton';
import { ImageTable } from '@/ui/images';
import { useAnimatedNumber } from '@/ui/layers/motion';
import { color } from '@/ui/theme';
import { fadeIn } from './fadeIn';

const texts = textsOf('FeatureScreen');

const [width, height] = isTablet ? [280, 528] : isiPhoneWithNotch ? [224, 424] : [184, 344];

/** Announces that works can be seen in one's own rooms. */
export function FeatureScreen({ componentId }: { componentId: string }) {
  const opacity = useAnimatedNumber(0);
  useEffect(() => fadeIn(opacity, 500), [opacity]);
  const close = () => void AppNavigation.dismissModal(componentId);
  useTopBarButtons(close);

  return (
    <View style={styles.screen}>
      <View style={styles.text}>
        <AppText
          role="heading"
          font="MercuryDisplayRoman"
          size={26}
          color={color.black90}
          style={[styles.line, styles.heading]}
        >
          {texts.featureHeading()}
        </AppText>
        <AppText font="BentonSansBook" size={18} color={color.black90} style={styles.line}>
          {texts.featureDescription()}
        </AppText>
      </View>
      <Animated.Image
        source={ImageTable.arVideoGif}
        style={{ width, height, opacity }}
        resizeMode="stretch"
      />
      <View style={styles.button}>
        <HouseButton buttonStyle="Primary" title={texts.featureMainButton()} onPress={close} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    backgroundColor: color.white,
  },
  text: { width: isTablet ? '60%' : '100%' },
  line: { lineHeight: 32, textAlign: 'center' },
  heading: { marginBottom: 16 },
  button: { width: isTablet ? '60%' : '80%', marginBottom: 32 },
});
