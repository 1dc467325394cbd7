/*
 * Checks how mapTimedLot joins the sale's record of a lot with the details of its page. The
 * details go in first and the sale's own lot is laid over them, so a field held by both ends up as
 * the sale has it.
 */
import type { LotItems } from '@/api/lotPage';
import { auctionWith, lotWith } from '@/auction/fixtures';
import { mapTimedLot } from './lotPageLot';

const items = (facts: Partial<LotItems> = {}): LotItems => ({
  lotId: 'lot',
  lotSymbols: ['Sigma'],
  lotTags: ['NoReserve'],
  provenance: 'A cellar',
  consignmentProperty: {
    id: 'property',
    items: [
      {
        id: 'object',
        conditionReport: 'A crack',
        exhibited: 'Bremen',
        materials: [{ preferredTerm: 'oak' }, { preferredTerm: 'brass' }],
        circaYearRange: { from: 1810, to: 1820 },
      },
    ],
  },
  ...facts,
});

test('what the sale tells of a lot wins over its details, also where it is empty', () => {
  const sale = auctionWith({ name: 'Vertu', currency: 'EUR', lots: [lotWith()] });
  // The empty report of the lot gives way to that of its object, hence 'A crack' below.
  const lot = mapTimedLot(sale, 'lot', { items: items({ conditionReport: '' }) });
  expect(lot).toMatchObject({
    guaranteeLine: 'A bowl',
    auctionName: 'Vertu',
    currency: 'EUR',
    lotNumber: '7',
    imageList: [],
    lotSymbols: [],
    lotTags: [],
    objects: [],
    materials: 'oak, brass',
    yearRange: '1810 — 1820',
    condition: 'A crack',
    provenance: 'A cellar',
  });
  // Given among the details, but detailsOf doesn't pass it on.
  expect(lot?.exhibited).toBeUndefined();
});

test('a lot can be shown without its details, and not without its sale', () => {
  expect(mapTimedLot(auctionWith(), 'lot')).toMatchObject({ guaranteeLine: 'A bowl' });
  // The lot is looked up in the sale by its id; an id that the sale lacks yields undefined.
  expect(mapTimedLot(auctionWith(), 'another')).toBeUndefined();
});
