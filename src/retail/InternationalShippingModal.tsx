import { ScrollView, StyleSheet, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import type { ScreenProps } from '@/navigation/screenArguments';
import { BodyRegular15, HeadlineBold24, NavigationMedium15 } from '@/ui/typography';
import { useSideSpacing } from '@/ui/useSideSpacing';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    InternationalShippingModal: { countries: string[] };
  }
}

/** Where an item can be sent to, and on what conditions. */
export const InternationalShippingModal = ({
  countries,
}: ScreenProps<'InternationalShippingModal'>) => (
  <ScrollView
    testID="InternationalShipping"
    style={styles.screen}
    contentContainerStyle={[styles.content, useSideSpacing().padding]}
  >
    <HeadlineBold24 role="heading">{StringConstants.internationalShipping()}</HeadlineBold24>
    <NavigationMedium15 style={styles.text}>
      {StringConstants.productIsEligibleToShip()}
    </NavigationMedium15>
    <View style={styles.countries}>
      {countries.map((country) => (
        <BodyRegular15 key={country} style={styles.country}>
          {country}
        </BodyRegular15>
      ))}
    </View>
    <Paragraph title={StringConstants.excludes()} text={StringConstants.excludesContent()} />
    <Paragraph
      title={StringConstants.dutiesAndTaxes()}
      text={StringConstants.dutiesAndTaxesContent()}
    />
    <BodyRegular15 style={styles.text}>
      {StringConstants.internationalShippingCostsAndQuorlensLiability()}
    </BodyRegular15>
  </ScrollView>
);

const Paragraph = ({ title, text }: { title: string; text: string }) => (
  <BodyRegular15 style={styles.text}>
    <NavigationMedium15 style={styles.text}>{title} </NavigationMedium15>
    {text}
  </BodyRegular15>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorPalette.white },
  content: {
    gap: 16,
    paddingTop: 16,
    paddingBottom: 60,
  },
  text: { lineHeight: 21 },
  countries: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 8,
    paddingTop: 16,
    borderTopWidth: 1,
    borderTopColor: ColorPalette.grey20,
  },
  country: { width: '50%', paddingRight: 8 },
});
