import type { RetailObject } from '@/api/retailItem';
import { StringConstants } from '@/localisation/stringConstants';

export type DimensionMetadata = NonNullable<RetailObject['dimensionMetadata']>[number];

export const UNITS = { inches: 'in', mm: 'mm', cm: 'cm', feet: 'feet' } as const;

const inchesInCm = 0.3937;
const feetInCm = 0.032808;

export const cmToInches = (value: number) => value * inchesInCm;
export const mmToInches = (value: number) => (value * inchesInCm) / 10;
export const feetToInches = (value: number) => value * 12;
export const mmToCm = (value: number) => value / 10;
export const inchesToCM = (value: number) => value / inchesInCm;
export const feetToCM = (value: number) => value / feetInCm;

type Conversion = (value: number) => number;
const unchanged: Conversion = (value) => value;

const conversions = new Map<string | undefined, { toInches: Conversion; toCm: Conversion }>([
  [UNITS.inches, { toInches: unchanged, toCm: inchesToCM }],
  [UNITS.cm, { toInches: cmToInches, toCm: unchanged }],
  [UNITS.mm, { toInches: mmToInches, toCm: mmToCm }],
  [UNITS.feet, { toInches: feetToInches, toCm: feetToCM }],
]);

/** A value in an unknown unit stays as it is. */
export const extractInchesValue = (unit: string | undefined, value: number): number =>
  conversions.get(unit)?.toInches(value) ?? value;
export const extractCMValue = (unit: string | undefined, value: number): number =>
  conversions.get(unit)?.toCm(value) ?? value;

/** The measures with these keys, in the order of the keys; with `showAll` the others behind them. */
export function extractDimensionMetadataByKeys(
  keys: readonly string[],
  dimensions: DimensionMetadata[] | undefined,
  showAll: boolean,
): DimensionMetadata[] {
  if (!dimensions) return [];
  const chosen = showAll
    ? [...dimensions]
    : keys.flatMap(
        (key) => dimensions.find((entry) => entry.key === key && (entry.value || entry.unit)) ?? [],
      );
  const placeOf = ({ key }: DimensionMetadata) =>
    keys.includes(key) ? keys.indexOf(key) : keys.length;
  return chosen.sort((one, other) => placeOf(one) - placeOf(other));
}

/** "Height: 10.00 inches / 25.40 cm"; what is measured otherwise keeps its unit: "Weight: 3 kg". */
export function dimensionText({ key, value, unit }: DimensionMetadata): string | undefined {
  if (value === undefined) return undefined;
  if (!conversions.has(unit)) return `${key}: ${value} ${unit ?? ''}`.trim();
  const inches = extractInchesValue(unit, value).toFixed(2);
  const cm = extractCMValue(unit, value).toFixed(2);
  return `${key}: ${inches} ${StringConstants.inches()} / ${cm} ${StringConstants.cm()}`;
}
