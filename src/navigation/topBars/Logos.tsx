import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';

type LogoProps = { inverted?: boolean };

const logo = (source: ImageSourcePropType, width: number) =>
  function Logo({ inverted }: LogoProps) {
    return (
      <View style={styles.space}>
        <Image
          source={source}
          style={{ width, height: 30 }}
          resizeMode="contain"
          tintColor={inverted ? color.white : undefined}
        />
      </View>
    );
  };

export const QuorlensLogo = logo(ImageTable.quorlensLogo, 114);
export const QuorlensPreferredLogo = logo(ImageTable.quorlensPreferredLogo, 159);

const styles = StyleSheet.create({
  space: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
