import { enumeration } from '@/core/enumeration';
import { AuctionType, SaveableTypes } from '@/core/vocabulary/apiEnums';
import { estimates, lotObjects, LotState } from './auction';
import {
  anything,
  boolean,
  closed,
  envelope,
  from,
  integer,
  list,
  long,
  mutation,
  object,
  open,
  optional,
  query,
  text,
  variable,
  type DataOf,
} from './codec';

const saving = {
  id: 'String!',
  saveableType: variable('SaveableTypes!', closed(SaveableTypes)),
} as const;
const saved = optional(envelope({ isSaved: optional(boolean) }));

export const SaveMutation = mutation('Save', saving, {
  item: from('save(id: $id, saveableType: $saveableType)', saved, 'save'),
});

export const UnsaveMutation = mutation('UnSave', saving, {
  item: from('unsave(id: $id, saveableType: $saveableType)', saved, 'unsave'),
});

/** The user's bid on one lot, with what its sale was. */
const bidsV2Item = object({
  auctionDates: object({
    end_: from('end', optional(text)),
    start: optional(text),
    open_: from('open', optional(text)),
    close: optional(text),
  }),
  auctionLocation: optional(text),
  auctionId: text,
  auctionState: optional(text),
  auctionName: optional(text),
  auctionType: optional(closed(AuctionType)),
  bidSource: closed(enumeration('REZEDARADI', 'UNKNOWN', 'TARNEL')),
  bidStatus: optional(open(enumeration('ACTIVE', 'LOST', 'WON'))),
  bidType: open(enumeration('ABSENTEE', 'ONLINE', 'REACTIVE', 'SALEROOM', 'TELEPHONE', 'UNKNOWN')),
  currency: optional(text),
  isPremium: boolean,
  lotCurrentBid: optional(anything),
  isCurrentLeader: optional(boolean),
  lotId: text,
  lotTitle: optional(text),
  lotState: optional(open(LotState)),
  isLotSold: from('isSold', optional(boolean)),
  isReserveMet: from('reserveMet', optional(boolean)),
  lotNumber: from('lotNr', optional(integer)),
  numberOfBids: optional(integer),
  userCurrentBid: long,
  bidDate: text,
  registeredPhoneNumber: optional(text),
  accountId: text,
  withdrawn: optional(boolean),
  useCreatorSplit: boolean,
  premiums: optional(object({ finalPrice: optional(long) })),
  lot: optional(
    object({
      subtitle: optional(text),
      estimates,
      objects: list(lotObjects),
      creatorPrefix: optional(text),
    }),
  ),
  __typename: text,
});
export type BidsV2Item = DataOf<typeof bidsV2Item>;

/** The user's bids in a period that two date-time texts bound. */
export const BidsV2Query = query(
  'BidsV2Query',
  { dateStart: 'String!', dateEnd: 'String!' },
  {
    user: object({
      id: text,
      bidsV2: from('bidsV2(dateStart: $dateStart, dateEnd: $dateEnd)', list(bidsV2Item)),
    }),
  },
);
