import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useOrientation } from '@/navigation/screenLifecycle';
import { AppText } from '@/ui/AppText';
import { Zoomable } from '@/ui/pictures/Zoomable';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { SafeAreaContainer } from '@/ui/SafeAreaContainer';
import { color } from '@/ui/theme';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    FullscreenImage: { imagePath: string; title?: string; subtitle?: string };
  }
}

/** One picture on black, to be enlarged and moved about. */
export function FullscreenImage({
  imagePath,
  title = '',
  subtitle = '',
}: ScreenProps<'FullscreenImage'>) {
  const { width, height } = useOrientation();
  return (
    <SafeAreaContainer style={styles.screen}>
      <View style={styles.caption}>
        <AppText h4 font="MercuryDisplayRoman" color={color.white}>
          {title}
        </AppText>
        {subtitle !== '' && (
          <AppText xSmallText font="BentonSansRegular" color={color.warmGrey} style={styles.second}>
            {subtitle}
          </AppText>
        )}
      </View>
      <View style={styles.picture}>
        <View style={{ width, height: height * 0.8 }}>
          <Zoomable>
            <QuorlensImage
              keepsDetail
              imageUrl={imagePath}
              accessibilityLabel="full screen image"
            />
          </Zoomable>
        </View>
      </View>
    </SafeAreaContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.black },
  caption: { marginHorizontal: 16 },
  second: { marginTop: 6 },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
