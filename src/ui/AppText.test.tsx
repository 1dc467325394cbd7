import { render, screen } from '@testing-library/react-native';
import { AppText, AppTextOfFamily } from './AppText';
import type { AppTextProps } from './AppText';

const styleOf = (text: string) => screen.getByText(text);

test('flags choose size and face, and what the caller gives wins', () => {
  const cases: [Partial<AppTextProps>, object][] = [
    [
      { h2: true, size: 40 },
      { fontSize: 24, fontFamily: 'MercuryDisplay-Roman' },
    ],
    [
      { h2: true, font: 'BentonSansBold' },
      { fontSize: 24, fontFamily: 'BentonSans-Bold' },
    ],
    [{ h1: true, h3: true }, { fontSize: 30 }],
    [{ h1: false, h3: true }, { fontSize: 18 }],
    [{ size: 11, smallText: true }, { fontSize: 11 }],
    [{ smallText: true, xSmallText: true }, { fontSize: 12 }],
    [
      {},
      {
        fontSize: 14,
        fontFamily: 'BentonSans-Book',
        color: '#333333',
        textAlign: 'left',
        textDecorationLine: 'none',
      },
    ],
    [{ textDecorationLine: 'underline' }, { textDecorationLine: 'none' }],
    [
      { textDecorationLine: 'underline line-through' },
      { textDecorationLine: 'underline line-through' },
    ],
    [
      { color: 'red', style: { color: 'blue', textAlign: 'right' } },
      { color: 'blue', textAlign: 'right' },
    ],
  ];
  for (const [props, style] of cases) {
    render(<AppText {...props}>text</AppText>);
    expect(styleOf('text')).toHaveStyle(style);
  }
});

test('a family name that is no face of the app falls back to the level’s own', () => {
  render(
    <>
      <AppTextOfFamily font="MercuryDisplay-Semibold">known</AppTextOfFamily>
      <AppTextOfFamily font="BentonSans">unknown</AppTextOfFamily>
    </>,
  );
  expect(styleOf('known')).toHaveStyle({ fontFamily: 'MercuryDisplay-Semibold' });
  expect(styleOf('unknown')).toHaveStyle({ fontFamily: 'BentonSans-Book' });
});
