/** What a screen tells of itself or of its user. Names and keys are known to outside services. */
export type AnalyticsEvent = { name: string; payload?: Record<string, unknown> };

export const fixed = (name: string) => (): AnalyticsEvent => ({ name });

/** One argument under one key. */
export const keyed =
  <Value>(name: string, key: string) =>
  (value: Value): AnalyticsEvent => ({ name, payload: { [key]: value } });

/** Properties of a record under keys of the event's own; others are not sent. */
export const copied =
  <Property extends string>(name: string, keys: Record<string, Property>) =>
  (record: { [Each in Property]?: unknown }): AnalyticsEvent => ({
    name,
    payload: Object.fromEntries(
      Object.entries(keys).map(([key, property]) => [key, record[property]]),
    ),
  });

/** The label of a value; a value without one is sent as it is. */
export const labelled = <Value extends string>(
  labels: Partial<Record<Value, string>>,
  value: Value | undefined,
): string | undefined => (value && Object.hasOwn(labels, value) ? labels[value] : value);

/** Where a screen was opened from, as its arguments tell. */
export const sourced =
  <Source extends string>(name: string, labels: Partial<Record<Source, string>>) =>
  ({ source }: { source?: Source }): AnalyticsEvent => ({
    name,
    payload: { Source: labelled(labels, source) },
  });

export const yesNo = (flag: boolean | undefined) => (flag ? 'yes' : 'no');
/** Slides count from 0, their pages from 1. */
export const pageOf = (slide: number) => `page ${slide + 1}`;
