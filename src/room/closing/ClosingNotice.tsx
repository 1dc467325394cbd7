import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useBackHandler } from '@/navigation/screenLifecycle';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { toCapitals } from '@/utils';

type ClosingNoticeProps = {
  children: ReactNode;
  button: string;
  onPress: () => void;
  isCentred: boolean;
};

/** A page that ends a visit to the sale room: what there is to say, and the way out. */
export function ClosingNotice({ children, button, onPress, isCentred }: ClosingNoticeProps) {
  // A step back must not lead to the room in which nothing happens any more.
  useBackHandler(() => {
    onPress();
    return true;
  });
  return (
    <SafeAreaView style={[styles.page, isCentred ? styles.narrow : styles.wide]}>
      <View style={[styles.half, isCentred ? styles.atEnd : styles.atCentre]}>{children}</View>
      <View style={[styles.half, styles.atEnd]}>
        <Touchable
          style={[styles.button, { marginBottom: isCentred ? 16 : 45 }]}
          touchLabel={button}
          onPress={onPress}
        >
          <AppText font="BentonSansBold" color={color.white}>
            {toCapitals(button)}
          </AppText>
        </Touchable>
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.white },
  narrow: { paddingHorizontal: 20 },
  wide: { paddingHorizontal: 24 },
  half: { flex: 1 },
  atCentre: { justifyContent: 'center' },
  atEnd: { justifyContent: 'flex-end' },
  button: {
    height: 48,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.navyBlue,
  },
});
