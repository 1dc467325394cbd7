import { useState, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { images } from '@/ui/images';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { useIsWide } from '@/ui/useSideSpacing';

type CollapsibleSectionProps = {
  title: string;
  subtitle?: string;
  body?: ReactNode;
  isInitiallyCollapsed: boolean;
};

/** A block of an older sale's details, under a heading that opens and closes it. */
export function CollapsibleSection(props: CollapsibleSectionProps) {
  const [isCollapsed, setCollapsed] = useState(props.isInitiallyCollapsed);
  return (
    <View style={[styles.section, { width: useIsWide() ? '70%' : '91%' }]}>
      <Touchable
        accessibilityState={{ expanded: !isCollapsed }}
        onPress={() => setCollapsed(!isCollapsed)}
        style={styles.heading}
      >
        <AppText h3 font="MercuryDisplaySemiBold" style={styles.title}>
          {props.title}
          <AppText h3 font="MercuryDisplayRoman">
            {props.subtitle}
          </AppText>
        </AppText>
        <Image source={images.chevronUp} style={isCollapsed && styles.turned} />
      </Touchable>
      {!isCollapsed && props.body}
      <View style={styles.divider} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { alignSelf: 'center' },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 10,
    paddingBottom: 5,
  },
  title: { flex: 1, marginRight: 20 },
  turned: { transform: [{ rotate: '180deg' }] },
  divider: { height: 1, marginVertical: 8, backgroundColor: color.warmGrey },
});
