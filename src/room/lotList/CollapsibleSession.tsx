/*
 * Draws the pressable head above a session's lots. It keeps no state: the parent says whether the
 * session is collapsed and changes that in `onPress`. The session being held stands out by light
 * text and icons on a dark ground.
 */
import { Image, StyleSheet } from 'react-native';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { toCapitals } from '@/utils';

const { chevronUp, chevronUpWhite, chevronDown, chevronDownWhite } = ImageTable;

type CollapsibleSessionProps = {
  title: string;
  isCollapsed: boolean;
  /** The session that is being held. */
  activeSession: boolean;
  onPress: () => void;
};

/** The head of a session's lots, which shows or hides them. */
export function CollapsibleSession(props: CollapsibleSessionProps) {
  const sides = useSideSpacing();
  const { title, isCollapsed, activeSession, onPress } = props;
  // The icons are chosen as a pair so that both suit the background. The collapsed head shows the
  // first, the expanded head the second.
  const [up, down] = activeSession ? [chevronUpWhite, chevronDownWhite] : [chevronUp, chevronDown];
  // Later styles win, so `active` has to follow `header` to replace its background.
  // `aria-expanded` tells screen readers the state that sighted users see in the chevron.
  return (
    <Touchable
      style={[
        styles.header,
        sides.padding,
        activeSession && styles.active,
        isCollapsed && styles.collapsed,
      ]}
      aria-expanded={!isCollapsed}
      onPress={onPress}
    >
      <AppText
        size={10}
        font="BentonSansRegular"
        color={activeSession ? color.white : color.black80}
        style={styles.title}
      >
        {toCapitals(title)}
      </AppText>
      <Image source={isCollapsed ? up : down} style={styles.chevron} resizeMode="contain" />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 40,
    backgroundColor: color.black20,
  },
  active: { backgroundColor: color.navy100 },
  collapsed: { borderBottomWidth: 1, borderBottomColor: color.black30 },
  title: { fontWeight: '500', letterSpacing: 0.5 },
  chevron: { width: 12, height: 12 },
});
