import { StyleSheet, View } from 'react-native';
import { textsOf } from '@/localisation/translations';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';

const texts = textsOf('LotNoLongerAvailable');

/** Stands in place of a lot that the house no longer shows. */
export const LotNoLongerAvailable = () => (
  <View style={styles.column}>
    <AppText
      size={30}
      role="heading"
      font="MercuryDisplayRoman"
      color={color.navy100}
      style={styles.headline}
    >
      {texts.lotNoLongerAvailable_string()}
    </AppText>
    <AppText size={14} color={color.black} style={styles.text}>
      {texts.pleaseReachOut_string()}
      <AppText size={14} font="BentonSansBold" color={color.black}>
        {texts.email_string()}
      </AppText>
      {texts.forAnyOtherQuestions_string()}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  column: {
    flex: 1,
    alignItems: 'center',
    paddingTop: 160,
    paddingHorizontal: 32,
    backgroundColor: color.white,
  },
  headline: { textAlign: 'center', lineHeight: 36 },
  text: { marginTop: 24, textAlign: 'center', lineHeight: 20 },
});
