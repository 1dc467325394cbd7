import { StringConstants } from '@/localisation/stringConstants';
import { ConditionOfSaledisclaimer } from './ConditionOfSaledisclaimer';
import { NBAAgreement } from './NBAAgreement';
import type { Enrolment } from './useEnrolment';

type Props = { enrolment: Enrolment; auctionId: string; auctionLocation: string };

/** The boxes to tick before bidding in a sale; the partner's is shown where it is wanted. */
export const Agreements = ({ enrolment: { agreement, consent }, ...sale }: Props) => (
  <>
    <ConditionOfSaledisclaimer
      {...agreement}
      {...sale}
      conditionsOfSale={StringConstants.conditionOfBusiness()}
    />
    {consent ? <NBAAgreement {...consent} /> : null}
  </>
);
