import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isAndroid } from '@/core/devices';
import { AppTextOfFamily } from '@/ui/AppText';
import { color } from '@/ui/theme';
import type { TopBarOptions } from '../options';
import { BackButton, BarButtons } from './BarButtons';
import { drawInBar } from './registry';
import { StatusBarGround } from './StatusBarGround';

export const topBarHeight = isAndroid ? 56 : 44;

type TopBarProps = {
  options: TopBarOptions;
  componentId: string;
  /** Absent on the first screen of a stack. */
  onBack?: () => void;
};

export function TopBar({ options, componentId, onBack }: TopBarProps) {
  const insets = useSafeAreaInsets();
  const { title, background, leftButtons, rightButtons, backButton } = options;
  const component = title?.component;
  const hasBackButton = onBack && !leftButtons?.length && backButton?.visible !== false;
  const paint = { paddingTop: insets.top, backgroundColor: background?.color ?? color.white };

  return (
    <View style={[styles.bar, paint]}>
      <StatusBarGround />
      <View style={styles.row}>
        <View style={styles.left}>
          {hasBackButton ? <BackButton look={backButton} onPress={onBack} /> : null}
          <BarButtons buttons={leftButtons} componentId={componentId} />
        </View>
        {/* What fills the bar lies under its buttons, and leaves them room itself. */}
        <View style={component?.alignment === 'fill' ? StyleSheet.absoluteFill : styles.title}>
          {component ? drawInBar(component, `Title-${componentId}`) : null}
          {!component && title?.text ? (
            <AppTextOfFamily
              role="heading"
              numberOfLines={1}
              font={title.fontFamily}
              color={title.color}
              size={title.fontSize}
            >
              {title.text}
            </AppTextOfFamily>
          ) : null}
        </View>
        <View style={styles.right}>
          <BarButtons buttons={rightButtons} componentId={componentId} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { zIndex: 1 },
  row: { height: topBarHeight, flexDirection: 'row', alignItems: 'center' },
  title: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 52,
    right: 52,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // First for the keyboard, and yet over a title that fills the bar.
  left: { flexDirection: 'row', paddingHorizontal: 4, zIndex: 1 },
  right: { flexDirection: 'row', paddingHorizontal: 4, marginLeft: 'auto' },
});
