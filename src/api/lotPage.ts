import { TranslationLanguage } from './auction';
import {
  boolean,
  closed,
  envelope,
  from,
  integer,
  list,
  optional,
  query,
  text,
  variable,
  type DataOf,
} from './codec';
import { media } from './lotMedia';

/** What a lot's own page asks for besides what the sale tells of its lots. */

const ofOneLot = {
  auctionId: 'String!',
  lotId: 'String!',
  translationLanguage: variable('translationLanguageType', closed(TranslationLanguage)),
} as const;

const theLot =
  'lot(auctionId: $auctionId, lotId: $lotId, translationLanguage: $translationLanguage)';

const terms = optional(list(envelope({ preferredTerm: text })));
const years = optional(envelope({ from: optional(integer), to: optional(integer) }));

const lotItems = envelope({
  lotId: text,
  lotSymbols: list(text),
  lotTags: list(text),
  conditionReport: optional(text),
  literature: optional(text),
  provenance: optional(text),
  conditionReportDisclaimers: optional(list(envelope({ content: text }))),
  generalLotNotices: optional(list(envelope({ id: text, content: text }))),
  media: from('mediaV2', optional(media)),
  consignmentProperty: envelope({
    id: text,
    items: list(
      envelope({
        id: text,
        guaranteeLine: optional(text),
        conditionReport: optional(text),
        description: optional(text),
        dimensionText: optional(text),
        exhibited: optional(text),
        signatureDetails: optional(text),
        objectTypes: terms,
        materials: terms,
        country: optional(envelope({ name: text })),
        genres: terms,
        department: optional(envelope({ title: text })),
        creationDateRange: years,
        circaYearRange: years,
      }),
    ),
  }),
});
export type LotItems = DataOf<typeof lotItems>;

/** Pictures and cataloguing. */
export const LotItemsQuery = query('LotItemsQuery', ofOneLot, { lotItems: from(theLot, lotItems) });

/** How large the lot's objects are. */
export const LotObjectsQuery = query('LotObjectsQuery', ofOneLot, {
  lotObjects: from(
    theLot,
    envelope({
      objects: list(
        envelope({
          object: envelope({
            metadata: list(
              envelope({
                attributeId: text,
                description: optional(text),
                inputType: text,
                key: text,
                values: list(envelope({ primary: optional(text), secondary: optional(text) })),
              }),
            ),
            enableAr: boolean,
          }),
        }),
      ),
    }),
  ),
});
