import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { textsOf } from '@/localisation/translations';
import { updateTitle } from '@/navigation/commands';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { AgreementCheckbox } from '../enrolment/AgreementCheckbox';

const texts = textsOf('AdvanceAbsenteeBidType');

type AdvanceAbsenteeBidTypeProps = {
  isAbsenteeAuction: boolean;
  /** The screen is then one for a request, and its bar says so. */
  componentId: string;
  onCheckBoxClicked: () => void;
  isCheckBoxChecked: boolean;
};

/** No bids are taken in advance now: the bid department is asked instead, which a client has to know. */
export function AdvanceAbsenteeBidType(props: AdvanceAbsenteeBidTypeProps) {
  const sides = useSideSpacing();
  const { componentId, isAbsenteeAuction, isCheckBoxChecked, onCheckBoxClicked } = props;
  useEffect(
    () => updateTitle('DarkOnAndroid', texts.enterBidRequest_string(), componentId),
    [componentId],
  );
  return (
    <View style={[styles.box, sides.margin]}>
      <AppText font="BentonSansMedium" role="heading" style={styles.text}>
        {isAbsenteeAuction
          ? texts.absenteeBiddingIsUnavailable_string()
          : texts.advanceBiddingIsUnavailable_string()}
      </AppText>
      <AppText style={styles.text}>{texts.requestToBidWillBeSentDirectly_string()}</AppText>
      <View style={styles.agreement}>
        <AgreementCheckbox
          accessibilityLabel={texts.iUnderstand_string()}
          isChecked={isCheckBoxChecked}
          onPress={onCheckBoxClicked}
        />
        <AppText onPress={onCheckBoxClicked}>{texts.iUnderstand_string()}</AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 12,
    marginBottom: 24,
    padding: 16,
    borderRadius: 4,
    backgroundColor: color.Turq10,
  },
  text: { lineHeight: 20 },
  agreement: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
});
