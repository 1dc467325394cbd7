/** An enumeration whose values are their own names. */
export const enumeration = <const Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [Each in Name]: Each };

export type ValueOf<Enumeration> = Enumeration[keyof Enumeration];

/** The enumeration's value that equals this one, if it has such a value. */
export const known = <Value extends string | number>(
  values: Record<string, Value>,
  value: string | number,
): Value | undefined => Object.values(values).find((each) => each === value);

/** The words of a list such as "sale_id product_id". */
export type Words<Text extends string, Found = never> = Text extends `${infer First} ${infer Rest}`
  ? Words<Rest, Found | First>
  : Found | Text;
