import { getBidDepartmentContactForAuctionLocation as contact } from './bidDepartments';

it('finds the department of a place however its name is written', () => {
  for (const place of ['Hong Kong', 'hong_kong', 'hong-kong', 'hongKong']) {
    expect(contact(place)).toEqual(contact('Hong Kong'));
  }
  expect(contact('london')[0]).toMatch(/london/);
  expect(contact('Dubai')).toEqual([expect.stringMatching(/dubai/), contact('London')[1]]);
  for (const unknown of ['', 'LONDON', 'Atlantis']) expect(contact(unknown)[0]).toMatch(/newyork/);
});
