import {
  getDeepLinkUrlType,
  getMaybeAuctionSlugFromUrl,
  getMaybeLotSlugFromUrl,
  getMobileAmpReadyUrl,
  isHouseAddress,
  pageSource,
} from './siteAddresses';

const site = 'http://localhost:8080/site';
const sale = `${site}/en/buy/auction/2024/old-masters`;

it.each([
  ['quorlens://preferred-card', 'PreferredCard'],
  [sale, 'TarnelAuction'],
  [`${sale}/?from=/buy/auction/1/2/3`, 'TarnelAuction'],
  [`${sale}/a-still-life`, 'TarnelLot'],
  [`${sale}/a/b`, 'Unknown'],
  ['https://elsewhere.example/buy/auction/2024/old-masters', 'Unknown'],
  [`${site}/en/auctions/2019/fine-wines-l19711.html`, 'BrightSpotAuction'],
  [`${site}/en/auctions/ecatalogue/2019/lot.12.html`, 'BrightSpotLot'],
  [`${site}/upload-id`, 'IdUpload'],
  [`${site}/en/articles/how-to-hang`, 'Unknown'],
])('knows what %s leads to', (url, type) => expect(getDeepLinkUrlType(url)).toBe(type));

it('reads the slugs out of an address, whatever follows them', () => {
  const auctionSlug = { year: '2024', name: 'old-masters' };
  expect(getMaybeAuctionSlugFromUrl(`${sale}#lots`)).toEqual(auctionSlug);
  expect(getMaybeLotSlugFromUrl(`${sale}/still-life?size=1`)).toEqual({
    auctionSlug,
    lotId: 'still-life',
  });
  expect(getMaybeAuctionSlugFromUrl(sale.replace('2024', '24'))).toBeUndefined();
  expect(getMaybeLotSlugFromUrl(sale)).toBeUndefined();
});

it('trusts the host of an address and nothing else in it', () => {
  expect(isHouseAddress(sale)).toBe(true);
  for (const url of [
    'https://elsewhere.example/?localhost:8080/site',
    'http://localhost:8080@elsewhere.example/',
    'https://localhost:8080.elsewhere.example/',
    'http://technology.quorlens.example/',
    'localhost:8080/site',
  ]) {
    expect(isHouseAddress(url)).toBe(false);
    expect(pageSource(url, { 'X-QRV-Auth': 'id' }).headers).toBeUndefined();
  }
  expect(isHouseAddress('https://technology.quorlens.example/sale')).toBe(true);
});

it('asks the site once for the form of a page that is made for the app', () => {
  const mobile = getMobileAmpReadyUrl(`${sale}?a=1`);
  expect(mobile).toBe(`${sale}?a=1&is_mobile=true&_amp=false`);
  expect(getMobileAmpReadyUrl(mobile)).toBe(mobile);
  expect(getMobileAmpReadyUrl('https://elsewhere.example/')).toBe('https://elsewhere.example/');
});
