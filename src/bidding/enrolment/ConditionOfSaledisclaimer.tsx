import { textsOf } from '@/localisation/translations';
import { navigateToModal } from '@/navigation/commands';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { AgreementLink, AgreementRow } from './AgreementRow';

const texts = textsOf('ConditionOfSaledisclaimer');

/** What the sentence about the conditions says after their name: which guarantee a place gives. */
export const getDisclaimerTextByAuctionLocation = (location: string): [string, string] => [
  location.toLowerCase() === 'new york'
    ? ` ${texts.byCheckingThisBoxNY()}`
    : texts.byCheckingThisBoxUKEuropeHK(),
  ` ${texts.bidsPlacedInOnlineOnlySales()}`,
];

type Props = {
  onAgreementCheck: () => void;
  isAgreementChecked: boolean;
  /** The words that lead to the conditions. */
  conditionsOfSale: string;
  auctionId: string;
  auctionLocation: string;
};

/** Nobody bids in a sale without having agreed to its conditions. */
export function ConditionOfSaledisclaimer(props: Props) {
  const { conditionsOfSale, auctionId, auctionLocation } = props;
  const [guarantee, finality] = getDisclaimerTextByAuctionLocation(auctionLocation);
  const readConditions = () =>
    void navigateToModal('ConditionsOfSale', { auctionId, modalTitle: conditionsOfSale });
  return (
    <AgreementRow
      onCheck={props.onAgreementCheck}
      isChecked={props.isAgreementChecked}
      label={conditionsOfSale}
    >
      {`${texts.byCheckingThisBoxYouConfirm()} `}
      <AgreementLink text={conditionsOfSale} onPress={readConditions} />
      {guarantee}
      <AppText size={12} font="BentonSansBold" color={color.grey90}>
        {finality}
      </AppText>
    </AgreementRow>
  );
}
