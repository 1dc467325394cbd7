import {
  color,
  colorFromText,
  colorToText,
  ColorPalette,
  highlightedColorFromText,
  highlightedColorToText,
} from './colors';

test('a colour text finds its name by exact letter case, the last of several names winning', () => {
  const cases = {
    '#D9D9D9': 'Grey40',
    '#d9d9d9': 'Black40',
    '#00253E': 'Navy100',
    '#00253e': 'NavyBlue',
    '#cecece': 'PinkishGrayTwo',
    '#333333': 'Black90',
    '#C29B40': 'LighterTan',
    '#edf5f9': 'Turq10',
    '#EDF5F9': 'Turq10',
    transparent: 'Transparent',
    '#123456': undefined,
    '': undefined,
    navy100: undefined,
  };
  for (const [text, name] of Object.entries(cases))
    expect([text, colorFromText(text)]).toEqual([text, name]);
  expect(colorToText('Grey90')).toBe(colorToText('Black90'));
  expect(highlightedColorFromText(highlightedColorToText('HLNavyBlue'))).toBe('HLNavyBlue');
});

test('the two vocabularies keep their own values for the same name', () => {
  expect([color.black60, color.black80]).toEqual(['#AEAEAE', '#6B6B6B']);
  expect([ColorPalette.black60, ColorPalette.black80]).toEqual(['#AEAEAE', '#1A1A1A']);
  expect(color.Turq10).toBe('#edf5f9');
  expect(Object.keys(color)).toHaveLength(100);
});
