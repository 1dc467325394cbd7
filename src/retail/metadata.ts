/** What the house knows of an object beyond its fixed fields, each fact under a key of its own. */
export type ObjectMetadata = {
  key: string;
  /** One of these fields, by the kind of the fact. */
  value?: {
    __typename?: string;
    stringValue?: string;
    stringValues?: string[];
    integerValue?: number;
    boolValue?: boolean;
    floatValue?: number;
  };
};

const singleValue = ({ value }: ObjectMetadata) =>
  value?.stringValue || value?.integerValue || value?.boolValue || value?.floatValue;

/** An empty list counts as a value; zero, false and an empty text are none. */
const isPresent = (entry: ObjectMetadata) =>
  entry.value?.stringValues !== undefined || Boolean(singleValue(entry));

export const extractMetadataByKey = (
  key: string,
  metadata: ObjectMetadata[] | undefined,
): ObjectMetadata | undefined => metadata?.find((entry) => entry.key === key && isPresent(entry));

export const extractMetadataByKeys = (
  keys: readonly string[],
  metadata: ObjectMetadata[] | undefined,
): (ObjectMetadata | undefined)[] => keys.map((key) => extractMetadataByKey(key, metadata));

export function metadataText(entry: ObjectMetadata): string | undefined {
  if (entry.value?.stringValues) return entry.value.stringValues.join(', ');
  const value = singleValue(entry);
  return value ? String(value) : undefined;
}
