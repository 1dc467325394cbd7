import { SaleLocation } from '@/core/vocabulary/apiEnums';
import {
  boolean,
  closed,
  from,
  list,
  mutation,
  object,
  optional,
  query,
  text,
  variable,
} from './codec';

/** What is asked and settled before a client's first bid in a sale. */

// Agreements with others than the house

export const GetAgreementsQuery = query(
  'getAgreements',
  { auctionId: 'String!' },
  {
    auction: from(
      'auction(id: $auctionId)',
      optional(object({ agreements: list(object({ accepted: boolean, agreementId: text })) })),
    ),
  },
);

export const SetAgreementStatusMutation = mutation(
  'SetAgreementStatus',
  { agreementId: 'String!', accepted: 'Boolean!' },
  {
    setAgreementStatus: from(
      'setAgreementStatus(agreementId: $agreementId, status: $accepted)',
      object({ agreementId: text, accepted: boolean }),
    ),
  },
);

// Sales that are settled by charging the buyer automatically

export const AuctionAutoChargeConfigQuery = query(
  'GetAuctionAutoChargeConfig',
  { auctionId: 'String!' },
  {
    auctionAutochargeConfig: from(
      'auctionAutochargeConfig(auctionId: $auctionId)',
      optional(object({ eligibleForAutocharge: boolean })),
    ),
  },
);

export const PaymentMethodRequiredQuery = query(
  'AddAutoChargePaymentMethodRequired',
  { accountId: 'String!', saleLocation: variable('SaleLocation!', closed(SaleLocation)) },
  {
    addAutoChargePaymentMethodRequired: from(
      'addAutoChargePaymentMethodRequired(accountId: $accountId, saleLocation: $saleLocation)',
      optional(object({ required: boolean, eligibleForAutocharge: boolean })),
    ),
  },
);

// The identity document

/** The page that takes the document; it ends at the given address. */
export const QualIdUrlDocument = query(
  'qualIdUrl',
  { redirectUrl: 'String!' },
  {
    refinitiv: optional(
      object({ qualIdUrl: from('qualIdUrl(redirectUrl: $redirectUrl)', optional(text)) }),
    ),
  },
);

// The sale's conditions (customer API)

export const ConditionsOfSaleQuery = query(
  'ConditionsOfSaleQuery',
  { auctionId: 'String!' },
  {
    auction: from('auction(auctionId: $auctionId)', object({ conditionsOfSale: optional(text) })),
  },
);
