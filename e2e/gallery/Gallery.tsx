/*
 * Draws one gallery page, chosen by the address's hash, once the fonts are loaded. An empty or
 * unknown hash finds no page and leaves the screen blank.
 */
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { listenToBackButton } from '@/platform/backButton';
import { loadFonts } from '@/ui/fontFiles';
import { pages } from './pages';

/** Shows the components of the page that the address names, such as `/#buttons`. */
export function Gallery() {
  const [isReady, setReady] = useState(false);
  // The void keeps the promise from being returned, since React would take a returned value for a
  // cleanup function.
  useEffect(() => void loadFonts().then(() => setReady(true)), []);
  useEffect(listenToBackButton, []);
  const Page = pages[window.location.hash.slice(1)];
  if (!isReady || !Page) return null;
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <ScrollView contentContainerStyle={{ padding: 16 }}>
        <View style={{ gap: 16 }}>
          <Page />
        </View>
      </ScrollView>
    </GestureHandlerRootView>
  );
}
