import { formatZonedDate } from './dates';
import { ImageSize } from './vocabulary/apiEnums';

export type LotCarouselImage = {
  imagePathExtraSmall?: string;
  imagePathSmall?: string;
  imagePathMedium?: string;
  imagePathLarge?: string;
};

type LotMedia = { images?: { renditions: { imageSize: string; url: string }[] }[] };

export const convertMediaToLotCarouselImageList = (media?: LotMedia): LotCarouselImage[] =>
  (media?.images ?? []).map(({ renditions }) => {
    const urlOf = (size: ImageSize) => renditions.find(({ imageSize }) => imageSize === size)?.url;
    return {
      imagePathExtraSmall: urlOf(ImageSize.ExtraSmall),
      imagePathSmall: urlOf(ImageSize.Small),
      imagePathMedium: urlOf(ImageSize.Medium),
      imagePathLarge: urlOf(ImageSize.Large),
    };
  });

/** The picture with which a lot is shown in a room of one's own. */
export const getARImageUrl = (
  images: Pick<LotCarouselImage, 'imagePathLarge'>[] | undefined,
): string => images?.[0]?.imagePathLarge ?? '';

/** A year, negative before Christ, or a date as text that may end in "AD" or "BC". */
type CreationTime = number | string | null | undefined;
type CreationRange = { from?: CreationTime; to?: CreationTime };

function creationText(time: number | string): string {
  if (typeof time === 'number') return time < 0 ? `${-time} BC` : String(time);
  const [, era] = /(AD|BC)/.exec(time) ?? [];
  const date = (era && time.split(' ')[0]) || time;
  return (formatZonedDate(date, 'MMM YYYY') || date) + (era === 'BC' ? ' BC' : '');
}

export function getCreationDateOrCircaYearRange(
  creationDate?: CreationRange | null,
  circa?: CreationRange | null,
): string | undefined {
  const range = creationDate ?? circa;
  if (!range) return undefined;
  return [range.from, range.to || undefined]
    .filter((time) => time !== undefined && time !== null)
    .map(creationText)
    .join(' — ');
}

export type ArDimensions = {
  enableAr?: boolean;
  width?: number;
  widthUnit?: string;
  height?: number;
  heightUnit?: string;
};

type DimensionValue = { primary?: unknown; secondary?: unknown };
type LotItem = {
  object: {
    enableAr?: boolean;
    metadata?: { inputType?: string; key?: string; values?: DimensionValue[] }[];
  };
};

/** How large a lot is to be shown in a room. */
export function getDimensionObject(items: LotItem[]): ArDimensions {
  const object = items[0]?.object;
  if (!object?.enableAr) return { enableAr: object?.enableAr };

  const dimension = (name: string) => {
    const entry = object.metadata?.find(
      ({ inputType, key }) => inputType === 'Dimension' && key === name,
    );
    const { primary, secondary } = entry?.values?.[0] ?? {};
    return {
      size: typeof primary === 'string' ? parseFloat(primary) : undefined,
      unit: typeof secondary === 'string' ? secondary : undefined,
    };
  };
  const [width, height] = [dimension('Width'), dimension('Height')];
  return {
    enableAr: true,
    width: width.size,
    widthUnit: width.unit,
    height: height.size,
    heightUnit: height.unit,
  };
}
