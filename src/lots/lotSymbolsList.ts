import { signs } from './lotSymbolSigns';

/** A condition of sale that stands as a small sign beside a lot's estimate. */
export type LotSymbol = {
  id: string;
  name: string;
  width: string;
  height: string;
  path: string;
  /** An older id of the same condition. */
  previouslyKnownAs?: string;
};

type Row = [
  id: string,
  name: string,
  width: number,
  sign: keyof typeof signs,
  /** What the older content service calls the icon; several names are parted by a blank. */
  legacyNames?: string,
  previouslyKnownAs?: string,
];

const rows: Row[] = [
  ['UKFirearms', 'UK: Firearms/R.F.D. Permit', 20, 'currency', 'UKFirearms2'],
  [
    'InBondAvailableDutyPaid',
    'In Bond Available Duty Paid',
    20,
    'diamond',
    undefined,
    'VATAppliesToHammerPriceandBuyersPremiumHollandOnly',
  ],
  [
    'VATAppliesToHammerPriceandBuyersPremium',
    "VAT applies to hammer price and buyer's premium",
    16,
    'dagger',
    'Dagger',
  ],
  ['VATAppliesToBuyersOutsideEU', 'VAT applies to buyers outside EU', 18, 'alpha', 'Alpha'],
  ['VATAppliesToBuyersOutsideUK', 'VAT applies to buyers outside the UK', 18, 'alpha'],
  ['VATStandardRate', 'VAT standard rate', 18, 'omega', 'Omega'],
  ['VATReducedRate', 'VAT reduced rate', 16, 'doubleDagger', 'DoubleDagger'],
  ['LotImportedForSale', 'Lot imported for sale', 33, 'diamonds', 'DoubleDiamond'],
  [
    'TemporaryArtisticImportationLicence',
    'Temporary Artistic Importation Licence',
    16,
    'plusMinus',
    'PlusMinus',
  ],
  ['ForcedClearanceSale', 'Forced Clearance Sale', 14, 'integral', 'ForcedClearance'],
  ['AlternateWarehouse', 'Alternate Warehouse', 25, 'otherWarehouse'],
  ['GuaranteedProperty', 'Guaranteed Property', 20, 'circle', 'GuranteedProperty'],
  [
    'ArtistsResaleRight',
    "Artist's Resale Right",
    20,
    'registered',
    'ArtistResaleRight ARR-3yrArtist',
  ],
  ['ARRThreeYear', "Artist's Resale Right (3-Year)", 20, 'registered'],
  ['ARRProvisionalParis', "Artist's Resale Right (Paris)", 20, 'registered'],
  ['Reserves', 'No Reserves', 18, 'crossed', 'NoReserve'],
  ['UKFirearmsAct1968', 'UK: Firearms Act 1968', 23, 'section', 'UKFirearms1'],
  ['ImportantNotice', 'Important Notice', 20, 'exclamation'],
  ['USWatchImportRestriction', 'US Watch Import Restriction', 19, 'triangle', 'WatchRestriction'],
  ['QuorlensOwnershipInterest', "Quorlen's Ownership Interest", 19, 'initial', 'OwnershipInterest'],
  [
    'UKFirearmsAmendmentAct1997',
    'UK: Firearms (Amendment) Act 1997',
    33,
    'sections',
    'UKFirearms3',
  ],
  ['Sigma', 'Sigma', 20, 'sum'],
  ['UKCalderParkWarehouse', 'UK: Calder Park Warehouse', 23, 'warehouse', 'KingWarehouse'],
  ['UKMarlowQuayWarehouse', 'UK: Marlow Quay Warehouse', 23, 'warehouse', 'MarlowQuayWarehouse'],
  ['Authorship', 'Authorship', 19, 'pilcrow'],
  ['MarginScheme', 'Margin Scheme', 17, 'hash', 'HashMark'],
  ['IrrevocableBids', 'Irrevocable Bids', 19, 'infinity'],
  ['InterestedParties', 'Interested Parties', 18, 'wave'],
  ['MonumentalItem', 'Monumental Item', 20, 'gate', 'Monumental'],
  ['RestrictedSpecies', 'Restricted Species', 20, 'curl'],
  ['PremiumLots', 'Premium Lots', 20, 'star', 'PremiumLot'],
  [
    'PropertySubjectToRightOfFirstRefusal',
    'Property Subject to Right of First Refusal',
    20,
    'schwa',
    'Azerbaijani',
  ],
  ['InBondOnly', 'In Bond Only', 20, 'sharp', 'Bonded'],
  ['ImportTariff', 'Import Tariff', 20, 'percent'],
  ['FinancingEligible', 'Financing Eligible', 20, 'dollar'],
  ['TemporaryImportationAsia', 'Temporary Importation', 20, 'yen'],
  ['CryptocurrencyAccepted', 'Cryptocurrency Payments', 20, 'eth'],
  ['NYGantryWarehouse', 'New York Gantry Point Warehouse', 20, 'product'],
];

export const lotSymbolsList: LotSymbol[] = rows.map(
  ([id, name, width, sign, , previouslyKnownAs]) => ({
    id,
    name,
    width: String(width),
    height: '24',
    path: signs[sign],
    previouslyKnownAs,
  }),
);

export const getSymbol = (id: string): LotSymbol | undefined =>
  lotSymbolsList.find((symbol) => symbol.id === id || symbol.previouslyKnownAs === id);

const idsByLegacyName = new Map<string, string>([
  ['Diamond', 'VATAppliesToHammerPriceandBuyersPremiumHollandOnly'],
  ...rows.flatMap(([id, , , , names]) =>
    (names?.split(' ') ?? []).map((name): [string, string] => [name, id]),
  ),
]);

/** The ids behind the icons of the older content service: ".../sign_DoubleDagger_small.png". */
export const parseRezedaradiSymbolURLs = (addresses: readonly string[] = []): string[] =>
  addresses.map((address) => {
    const name = address.substring(address.indexOf('_') + 1, Math.max(0, address.lastIndexOf('.')));
    const bare = name.includes('_') ? name.slice(0, name.lastIndexOf('_')) : name;
    return idsByLegacyName.get(bare) ?? bare;
  });
