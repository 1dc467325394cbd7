/** How the house's interfaces write a moment. */
export const dateText = (instant: number): string => new Date(instant).toISOString();

export const optionalDate = (instant: number | undefined): string | undefined =>
  instant === undefined ? undefined : dateText(instant);
