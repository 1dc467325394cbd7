/*
 * Lays out a fixed help text from top to bottom: the steps of a bid, the closing of a sale, then a
 * glossary. The two lists below supply the repeated parts, and Heading and Paragraph give them
 * their look.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { StringConstants as Texts } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { scrolledByKey } from '@/ui/scrolledByKey';
import { color } from '@/ui/theme';

/**
 * The functions are listed uncalled, so each text is fetched on rendering and not once when the
 * module loads. The order here is the order on the page, and as it never changes the index will do
 * as a key.
 */
const steps = [
  Texts.howBiddingWorksPart1,
  Texts.howBiddingWorksPart2,
  Texts.howBiddingWorksPart3,
  Texts.howBiddingWorksPart4,
  Texts.howBiddingWorksPart5,
];

/**
 * With as const each entry is typed as a pair of term and meaning, and not as an array of some
 * length.
 */
const glossary = [
  [Texts.glossaryMaximumBid, Texts.glossaryMaximumBidBody],
  [Texts.glossaryQuickBid, Texts.glossaryQuickBidBody],
  [Texts.glossaryActiveBids, Texts.glossaryActiveBidsBody],
] as const;

/** A bid from beginning to end, and the words that belong to it. */
export const HowBiddingWorks = () => (
  <ScrollView style={styles.screen} contentContainerStyle={styles.content} {...scrolledByKey}>
    {steps.map((step, index) => (
      <Paragraph key={index}>{step()}</Paragraph>
    ))}
    <Heading>{Texts.saleClosingTitle()}</Heading>
    <Paragraph>{Texts.saleClosingBody()}</Paragraph>
    <AppText size={16} font="MercuryDisplayRoman" style={[styles.paragraph, styles.note]}>
      {Texts.saleClosingNote()}
    </AppText>
    <Heading>{Texts.glossaryTitle()}</Heading>
    {glossary.map(([term, meaning], index) => (
      <Fragment key={index}>
        <AppText
          size={16}
          font="MercuryDisplaySemiBold"
          style={[styles.term, index > 0 && styles.laterTerm]}
        >
          {term()}
        </AppText>
        <Paragraph>{meaning()}</Paragraph>
      </Fragment>
    ))}
  </ScrollView>
);

const Heading = ({ children }: { children: string }) => (
  <AppText size={18} font="MercuryDisplaySemiBold" role="heading" style={styles.heading}>
    {children}
  </AppText>
);

const Paragraph = ({ children }: { children: string }) => (
  <AppText size={16} font="MercuryDisplayRoman" style={styles.paragraph}>
    {children}
  </AppText>
);

/**
 * Margins add to the gap of 4: a later term stands 28 below the paragraph before it, the first one
 * only 4 below its heading.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.white },
  content: { gap: 4, paddingVertical: 24, paddingHorizontal: 16 },
  paragraph: { lineHeight: 30 },
  heading: { marginTop: 32 },
  note: { marginTop: 32 },
  term: { lineHeight: 30 },
  laterTerm: { marginTop: 24 },
});
