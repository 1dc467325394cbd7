import { Asset } from 'expo-asset';
import { LinearGradient } from 'expo-linear-gradient';
import { useState, type ReactNode } from 'react';
import {
  Dimensions,
  Image,
  StyleSheet,
  useWindowDimensions,
  View,
  type ImageSourcePropType,
} from 'react-native';

// The lower part darkens towards the edge, so that white text can be read on any photo.
const shades = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.3)', 'rgba(0, 0, 0, 1)'] as const;
const stops = [0, 0.2, 1] as const;

const isWide = ({ width, height }: { width: number; height: number }) => width > height;

/** Resolves once the photo that fits the window is there. */
export const loadPhoto = (source: ImageSourcePropType, wideSource: ImageSourcePropType) =>
  Asset.loadAsync((isWide(Dimensions.get('window')) ? wideSource : source) as number);

/** A photo that fills a screen, with something written over it. */
export function FullPhoto({
  source,
  wideSource,
  isWaiting = false,
  onLoad,
  children,
}: {
  source: ImageSourcePropType;
  /** For windows that are wider than high. */
  wideSource: ImageSourcePropType;
  /** The photo is not to be fetched yet. */
  isWaiting?: boolean;
  onLoad?: () => void;
  children: ReactNode;
}) {
  const window = useWindowDimensions();
  const [isLoaded, setLoaded] = useState(false);
  return (
    <View style={[styles.screen, { width: window.width }]}>
      <Image
        source={isWaiting ? undefined : isWide(window) ? wideSource : source}
        style={styles.photo}
        resizeMode="cover"
        onLoad={() => {
          setLoaded(true);
          onLoad?.();
        }}
      />
      {isLoaded ? <LinearGradient colors={shades} locations={stops} style={styles.shade} /> : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  photo: { position: 'absolute', width: '100%', height: '100%' },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '60%' },
});
