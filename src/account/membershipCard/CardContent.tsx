import { Image, StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { MovingView } from '@/ui/layers/MovingView';
import { useIsWide } from '@/ui/useSideSpacing';
import { isTablet } from '@/utils';
import { cardLooks, type UserPreferredStatus } from './tiers';

/** What is printed on a card. */
export type CardRecord = {
  year: number;
  owner: string;
  /** The member number. */
  id: string;
  expirationDate: string;
  status: UserPreferredStatus;
};

/** The card's letters over its pictures. */
export function CardContent({ isPortrait, ...card }: CardRecord & { isPortrait: boolean }) {
  const { year, status, expirationDate, owner, id } = card;
  const isRoomy = useIsWide();
  const line = { size: isRoomy ? 24 : 10, color: cardLooks[status].letters, numberOfLines: 1 };
  return (
    <>
      <CardBackground status={status} />
      <View style={[styles.letters, { padding: isRoomy ? 32 : 14 }]}>
        <AppText {...line}>{year}</AppText>
        <CardName status={status} width={isPortrait ? 600 : 800} />
        <View style={styles.foot}>
          <View style={styles.side}>
            <AppText {...line} numberOfLines={2}>
              {StringConstants.viewPreferredCardValidThroughCardText()}
            </AppText>
            <AppText {...line}>{expirationDate}</AppText>
          </View>
          <AppText {...line} style={styles.owner}>
            {owner}
          </AppText>
          <AppText {...line} style={[styles.side, { textAlign: 'right' }]}>
            {id}
          </AppText>
        </View>
      </View>
    </>
  );
}

export const CardBackground = ({ status }: { status: UserPreferredStatus }) => (
  <View style={[StyleSheet.absoluteFill, { backgroundColor: cardLooks[status].ground }]}>
    <Image source={cardLooks[status].background} style={styles.picture} resizeMode="cover" />
    <Image source={cardLooks[status].relief} style={styles.picture} resizeMode="contain" />
  </View>
);

const passing = {
  animationDuration: 5000,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;

/** A window over the lettering, a quarter as wide, goes from side to side and then rests. */
const beam = {
  ...passing,
  animationName: {
    from: { transform: [{ translateX: '-100%' }] },
    '50%': { transform: [{ translateX: '400%' }] },
    to: { transform: [{ translateX: '400%' }] },
  },
} as const;

/** What the window shows moves against it, and so stays in its place. */
const againstBeam = {
  ...passing,
  animationName: {
    from: { transform: [{ translateX: '25%' }] },
    '50%': { transform: [{ translateX: '-100%' }] },
    to: { transform: [{ translateX: '-100%' }] },
  },
} as const;

/** The card's name, on tablets so wide. Now and then a light passes over it. */
const CardName = ({ status, width }: { status: UserPreferredStatus; width: number }) => (
  <View style={[styles.name, isTablet && { width }]}>
    <Image source={cardLooks[status].name} style={styles.picture} resizeMode="contain" />
    <MovingView style={[styles.beam, beam]}>
      <MovingView style={[styles.lit, againstBeam]}>
        <Image
          source={cardLooks[status].name}
          style={styles.picture}
          resizeMode="contain"
          tintColor={cardLooks[status].glint}
        />
      </MovingView>
    </MovingView>
  </View>
);

const styles = StyleSheet.create({
  picture: { position: 'absolute', width: '100%', height: '100%' },
  letters: { flex: 1, justifyContent: 'space-between' },
  name: isTablet
    ? { flex: 1, maxWidth: '100%', alignSelf: 'center', overflow: 'hidden' }
    : { flex: 1, marginHorizontal: -6, overflow: 'hidden' },
  beam: { width: '25%', height: '100%', overflow: 'hidden' },
  lit: { width: '400%', height: '100%' },
  foot: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  side: { flex: 1 },
  // Names are long: this one takes what it needs, and the others share the rest.
  owner: { maxWidth: '56%' },
});
