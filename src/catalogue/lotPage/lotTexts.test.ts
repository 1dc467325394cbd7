import { getObjectDimensions } from './augmentedReality';
import { getCatalogueSections, getConditionReportInfo, getDescription } from './lotTexts';

test('texts of the house become paragraphs, with all their line breaks', () => {
  expect(
    getDescription({ description: 'One\nTwo\r\nThree', yearRange: ' ', country: 'Italy' }),
  ).toBe('<div class="webview-cataloguing"><p>One<br>Two<br>Three</p> <p>Italy</p></div>');
  expect(getConditionReportInfo(' ', '<p>Seen</p>', [{ content: 'As is' }])).toBe(
    '<div class="webview-cataloguing"><p>Seen</p><br><p>As is</p></div>',
  );
});

test('only sections with a text are shown, in the order of the catalogue', () => {
  const sections = getCatalogueSections({
    literature: 'a book',
    provenance: '',
    exhibited: 'Rome',
  });
  expect(sections.map(({ title, html }) => [title, html])).toEqual([
    ['Exhibited', '<p>Rome</p>'],
    ['Literature', '<p>A book</p>'],
  ]);
});

test.each([
  [{ width: 120, widthUnit: 'CM', height: 2, heightUnit: 'Centimetres' }, 1.2, 0.02],
  [{ width: 10, widthUnit: 'inches', height: 1, heightUnit: 'foot' }, 0.254, 0.3048],
  [{ width: 10, widthUnit: 'ells', height: 1, heightUnit: 'm' }, undefined, undefined],
  [{ width: 10, widthUnit: 'cm' }, undefined, undefined],
])('%p is shown in metres, or not at all', (size, width, height) => {
  const shown = getObjectDimensions({ enableAr: true, ...size });
  expect([shown?.width, shown?.height]).toEqual(
    [width, height].map((side) => side && expect.closeTo(side)),
  );
  expect(getObjectDimensions({ enableAr: false, ...size })).toBeUndefined();
});
