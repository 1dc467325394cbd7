import { View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { BodyRegular15, StatusLabelMedium14 } from '@/ui/typography';
import { HtmlText, rowStyle } from './DetailItem';
import { showAll } from './detailLayouts';
import { dimensionText, extractDimensionMetadataByKeys, type DimensionMetadata } from './measures';
import { extractMetadataByKey, type ObjectMetadata } from './metadata';

export const pdpDescriptionWebviewText = (text: string): string =>
  `<div class="pdp-description"> ${text} </div>`;

type DimensionsProps = {
  dimensions: DimensionMetadata[];
  metadata: ObjectMetadata[];
  /** The keys of the measures that are shown, in their order. */
  customDimensionAttributes: string[];
};

/** The measures of an object, and what the house has to say about them. */
export function Dimensions({ dimensions, metadata, customDimensionAttributes }: DimensionsProps) {
  const lines = extractDimensionMetadataByKeys(
    customDimensionAttributes,
    dimensions,
    customDimensionAttributes.includes(showAll),
  ).flatMap((dimension) => dimensionText(dimension) ?? []);
  const note = extractMetadataByKey('Dimension text', metadata)?.value?.stringValue;
  if (lines.length === 0 && !note) return null;
  return (
    <View style={rowStyle}>
      <StatusLabelMedium14>{StringConstants.dimensions()}</StatusLabelMedium14>
      {lines.map((line, index) => (
        <BodyRegular15 key={index}>{line}</BodyRegular15>
      ))}
      {note ? <HtmlText html={pdpDescriptionWebviewText(note)} /> : null}
    </View>
  );
}
