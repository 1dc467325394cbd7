import type { LegacyLot } from '@/session/globalStore/legacyContent';
import { isAndroid, type ArDimensions } from '@/utils';

const metresByUnit = new Map(
  Object.entries({
    'centermeter centermetre centimeter centimetre cm': 0.01,
    'feet foot ft': 0.3048,
    'in inch inche': 0.0254,
    'm meter metre': 1,
    'millimeter millimetre mm': 0.001,
    'yard yd': 0.9144,
  }).flatMap(([units, metres]) => units.split(' ').map((unit): [string, number] => [unit, metres])),
);

/** Nothing for a unit that nobody knows: a lot of the wrong size is worse than none. */
export function unitToMetre(unit: string | undefined, value: number | undefined) {
  const name = unit?.trim().toLowerCase() ?? '';
  const metres = metresByUnit.get(name) ?? metresByUnit.get(name.replace(/s$/, ''));
  return metres && value ? metres * value : undefined;
}

/** In metres, for lots that can be shown in a room; the viewer of Android takes none of them. */
export function getObjectDimensions(
  lot: ArDimensions | undefined,
): { width: number; height: number } | undefined {
  if (!lot?.enableAr || isAndroid) return undefined;
  const width = unitToMetre(lot.widthUnit, lot.width);
  const height = unitToMetre(lot.heightUnit, lot.height);
  return width && height ? { width, height } : undefined;
}

/** The same for a lot of the older content service, which tells metres where it names no unit. */
export function rezedaradiLotDimentionsToObjectDimentions(
  lot: LegacyLot,
): { width: number; height: number } | undefined {
  const { relativeFlag, relativeLength, relativeHeight, relativeUnit = 'm' } = lot;
  const width = unitToMetre(relativeUnit, relativeLength);
  const height = unitToMetre(relativeUnit, relativeHeight);
  return relativeFlag && width && height ? { width, height } : undefined;
}
