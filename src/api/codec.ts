import type { ValueOf } from '@/core/enumeration';

/**
 * What is said to the house is described once, as an ordered list of fields. From that description
 * come the GraphQL document, the strict decoding, the encoding and the TypeScript type.
 */
export type Codec<Value> = {
  decode(json: unknown): Value;
  encode(value: Value): unknown;
  /** Scalars that are taken as they come: every value of this type decodes to itself. */
  taken?: 'string' | 'boolean';
  /** What a field of this kind selects; scalars select nothing. */
  selection?: Selection;
};

type Selection = {
  /** The selected fields, without their braces. */
  text: string;
  /** Every other selection is preceded by `__typename`. */
  hasTypename?: boolean;
  /** The definitions of the fragments that the text spreads, by name, the deeper ones included. */
  fragments: ReadonlyMap<string, string>;
};

export type DataOf<C> = C extends { decode(json: unknown): infer Value } ? Value : never;

type Json = Record<string, unknown>;

/**
 * Why an answer was refused; `path` leads to the value at fault. The value itself may be a client's
 * name or address, which no report may hold: only its kind is told.
 */
export class DecodeError extends Error {
  override name = 'DecodeError';
  readonly path: (string | number)[] = [];

  constructor(private readonly fault: string) {
    super(fault);
  }

  within(step: string | number): this {
    this.path.unshift(step);
    this.message = `${this.fault} at ${this.path.join('.')}`;
    return this;
  }
}

const kindOf = (json: unknown) =>
  json === null ? 'null' : Array.isArray(json) ? 'list' : typeof json;

const refuse = (expected: string, json: unknown): never => {
  throw new DecodeError(`Expected ${expected}, got ${kindOf(json)}`);
};

const located = (error: unknown, step: string | number): unknown =>
  error instanceof DecodeError ? error.within(step) : error;

const asObject = (json: unknown): Json =>
  typeof json === 'object' && json !== null ? (json as Json) : refuse('object', json);

const same = (value: unknown): unknown => value;

// Scalars

export const text: Codec<string> = {
  taken: 'string',
  decode: (json) => (typeof json === 'string' ? json : refuse('text', json)),
  encode: same,
};

export const boolean: Codec<boolean> = {
  taken: 'boolean',
  decode: (json) => (typeof json === 'boolean' ? json : refuse('Boolean', json)),
  encode: same,
};

export const number: Codec<number> = {
  decode: (json) => (typeof json === 'number' ? json : refuse('number', json)),
  encode: same,
};

/** Whole numbers: GraphQL's Int, and Long, in which all amounts of money travel. */
export const DecodeLong: Codec<number> = {
  decode: (json) => {
    if (Number.isInteger(json)) return json as number;
    return refuse(typeof json === 'number' ? 'integer' : 'number', json);
  },
  encode: same,
};
export const long = DecodeLong;
export const integer = DecodeLong;

/** Paddle numbers that travel as decimal text. */
export const IntOfString: Codec<number> = {
  decode: (json) => {
    const value = typeof json === 'string' && /^[+-]?\d+$/.test(json) ? Number(json) : NaN;
    return value === (value | 0) ? value | 0 : refuse('whole number as text', json);
  },
  encode: String,
};

/** Any value, kept as it came. */
export const anything: Codec<unknown> = { decode: same, encode: same };

// Enumerations

declare const added: unique symbol;
/** A text that the house added to an open enumeration after this version of the app was made. */
export type FutureAddedValue = string & { readonly [added]: true };

export const closed = <E extends Record<string, string>>(values: E): Codec<ValueOf<E>> => {
  const known = new Set<unknown>(Object.values(values));
  const expected = `one of ${[...known].join(', ')}`;
  return {
    decode: (json) => (known.has(json) ? (json as ValueOf<E>) : refuse(expected, json)),
    encode: same,
  };
};

export const open = <E extends Record<string, string>>(
  _values: E,
): Codec<ValueOf<E> | FutureAddedValue> => text as Codec<ValueOf<E> | FutureAddedValue>;

// Composition

type Optional<Value> = Codec<Value | undefined> & { optional: true };

/** Null or absent becomes undefined, and null again on the way back. */
export const optional = <Value>(codec: Codec<Value>): Optional<Value> => ({
  ...codec,
  optional: true,
  decode: (json) => (json === null || json === undefined ? undefined : codec.decode(json)),
  encode: (value) => (value === undefined ? null : codec.encode(value)),
});

export const list = <Value>(codec: Codec<Value>): Codec<Value[]> => ({
  ...codec,
  decode: (json) => {
    if (!Array.isArray(json)) return refuse('list', json);
    let index = 0;
    try {
      const values: Value[] = [];
      for (; index < json.length; index++) values.push(codec.decode(json[index]));
      return values;
    } catch (error) {
      throw located(error, index);
    }
  },
  encode: (values) => values.map((value) => codec.encode(value)),
});

/** Where a field differs from a plain one of its name. */
type Placement = { wire?: string; server?: string; spread?: boolean };
type Fields = Record<string, Codec<unknown> & Placement & { optional?: true }>;

/**
 * A field that the house knows under another name or with arguments, as `finalPrice` or
 * `bids(first: 3)`. The answer holds it under `wire`, which is the record's own name if not given.
 */
export const from = <C>(server: string, codec: C, wire?: string): C & Placement => ({
  ...codec,
  server,
  wire,
});

/** A fragment or union that is read from the surrounding object itself. */
export const spread = <C>(codec: C): C & Placement => ({ ...codec, spread: true });

type OptionalKey<F> = { [K in keyof F]: F[K] extends { optional: true } ? K : never }[keyof F];
type Flat<T> = { [K in keyof T]: T[K] };
type RecordOf<F> = Flat<
  { [K in Exclude<keyof F, OptionalKey<F>>]: DataOf<F[K]> } & {
    [K in OptionalKey<F>]?: DataOf<F[K]>;
  }
>;

const selectionOf = (fields: Fields): Selection => {
  const fragments = new Map<string, string>();
  const texts = Object.entries(fields).map(([name, { selection, wire = name, server, spread }]) => {
    selection?.fragments.forEach((definition, fragment) => fragments.set(fragment, definition));
    if (spread) return selection?.text;
    const field =
      !server || server.startsWith(`${wire}(`) ? (server ?? wire) : `${wire}: ${server}`;
    return selection ? `${field} ${braces(selection)}` : field;
  });
  return { text: texts.join(' '), hasTypename: '__typename' in fields, fragments };
};

const braces = ({ text, hasTypename }: Selection) =>
  `{ ${hasTypename ? '' : '__typename '}${text} }`;

const merge = (into: Json, more: Json): Json => {
  for (const [name, value] of Object.entries(more)) {
    const held = into[name];
    const nested = isPlain(held) && isPlain(value);
    into[name] = nested ? merge({ ...held }, value) : value;
  }
  return into;
};
const isPlain = (value: unknown): value is Json =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** An object whose `__typename` is asked for but not kept. */
export const envelope = <F extends Fields>(fields: F): Codec<RecordOf<F>> => {
  // Decoding a large sale spends its time in the loop below: its steps all have one shape, and what
  // can be settled without a call is.
  const steps = Object.entries(fields).map(([name, codec]) => ({
    name,
    wire: codec.wire ?? name,
    spread: codec.spread === true,
    optional: codec.optional === true,
    taken: codec.taken,
    codec,
  }));
  // Copying a complete record is faster than adding its names one by one, and keeps it a fast one.
  const blank: Json = Object.fromEntries(steps.map(({ name }) => [name, undefined]));
  return {
    selection: selectionOf(fields),
    decode: (json) => {
      const object = asObject(json);
      const record = { ...blank };
      for (const step of steps) {
        const value = step.spread ? object : object[step.wire];
        if (typeof value === step.taken) record[step.name] = value;
        else if (value !== null || !step.optional) {
          try {
            record[step.name] = step.codec.decode(value);
          } catch (error) {
            throw located(error, step.wire);
          }
        }
      }
      return record as RecordOf<F>;
    },
    encode: (value) => {
      const object: Json = {};
      for (const { name, wire, spread, codec } of steps) {
        const encoded = codec.encode((value as Json)[name]);
        if (spread) merge(object, encoded as Json);
        else object[wire] = encoded;
      }
      return object;
    },
  };
};

type Typed<F> = { __typename: typeof text } & F;

/** An object that keeps its `__typename`: first, unless the fields place it elsewhere. */
export const object = <F extends Fields>(fields: F): Codec<RecordOf<Typed<F>>> =>
  envelope({
    ...('__typename' in fields ? undefined : { __typename: text }),
    ...fields,
  } as Typed<F>);

/** A named selection on one type of the house, held once by each document that spreads it. */
export const fragment = <F extends Fields>(
  name: string,
  type: string,
  fields: F,
): Codec<RecordOf<Typed<F>>> => {
  const codec = object(fields);
  const { fragments, ...inner } = codec.selection!;
  const definition = `fragment ${name} on ${type} ${braces({ ...inner, fragments })}`;
  return {
    ...codec,
    selection: { text: `...${name}`, fragments: new Map([[name, definition], ...fragments]) },
  };
};

/** A member of a union that the document doesn't name: only its type's name is known. */
export type UnspecifiedFragment = { __typename: 'UnspecifiedFragment'; typeName: string };

type MemberOf<Members> = {
  [Name in keyof Members]: Flat<{ __typename: Name } & RecordOf<Members[Name]>>;
}[keyof Members];

/** One of several kinds of object, told apart by `__typename`. */
export const union = <Members extends Record<string, Fields>>(
  members: Members,
): Codec<MemberOf<Members> | UnspecifiedFragment> => {
  const codecs = new Map(Object.entries(members).map(([name, fields]) => [name, object(fields)]));
  const selections = [...codecs].map(([name, codec]) => ({ name, ...codec.selection! }));
  return {
    selection: {
      text: selections.map((one) => `... on ${one.name} ${braces(one)}`).join(' '),
      fragments: new Map(selections.flatMap((one) => [...one.fragments])),
    },
    decode: (json) => {
      const typeName = text.decode(asObject(json).__typename);
      const codec = codecs.get(typeName);
      if (!codec) return { __typename: 'UnspecifiedFragment', typeName };
      return codec.decode(json) as MemberOf<Members>;
    },
    encode: (value) => codecs.get(value.__typename as string)?.encode(value as never) ?? {},
  };
};

// Operations

/** One typed operation of the house's GraphQL services. */
export type Operation<Variables, Data> = {
  name: string;
  kind: 'query' | 'mutation' | 'subscription';
  /** The GraphQL document. */
  query: string;
  /** A variable without a value is left out, never sent as null. */
  serializeVariables(variables: Variables): Json;
  parse(json: unknown): Data;
  serialize(data: Data): unknown;
};

type Scalars = { String: string; ID: string; Int: number; Long: number; Boolean: boolean };

/** Variables in the document's order: the name of a scalar type, or any type with its codec. */
type Variables = Record<
  string,
  keyof Scalars | `${keyof Scalars}!` | { type: string; codec: Codec<unknown> }
>;

export const variable = <const Type extends string, Value>(type: Type, codec: Codec<Value>) => ({
  type,
  codec,
});

type TypeName<V> = V extends { type: infer Type } ? Type : V;
type VariableValue<V> = V extends { codec: infer C }
  ? DataOf<C>
  : V extends `${infer Name extends keyof Scalars}${'' | '!'}`
    ? Scalars[Name]
    : never;
type RequiredKey<V> = { [K in keyof V]: TypeName<V[K]> extends `${string}!` ? K : never }[keyof V];
type VariablesOf<V> = Flat<
  { [K in RequiredKey<V>]: VariableValue<V[K]> } & {
    [K in Exclude<keyof V, RequiredKey<V>>]?: VariableValue<V[K]>;
  }
>;

const operation =
  (kind: 'query' | 'mutation' | 'subscription') =>
  <const V extends Variables, F extends Fields>(
    name: string,
    variables: V,
    fields: F,
  ): Operation<VariablesOf<V>, RecordOf<F>> => {
    const declared = Object.entries(variables).map(([key, variable]) =>
      typeof variable === 'string'
        ? { key, type: variable, codec: anything }
        : { key, ...variable },
    );
    const head = declared.map(({ key, type }) => `$${key}: ${type}`).join(', ');
    const { text, fragments } = selectionOf(fields);
    const data = envelope(fields);
    return {
      name,
      kind,
      query: [`${kind} ${name}${head && `(${head})`} { ${text} }`, ...fragments.values()].join(
        '\n',
      ),
      serializeVariables: (values) => {
        const sent: Json = {};
        for (const { key, codec } of declared) {
          const value = (values as Json)[key];
          if (value !== undefined && value !== null) sent[key] = codec.encode(value);
        }
        return sent;
      },
      parse: data.decode,
      serialize: data.encode,
    };
  };

export const query = operation('query');
export const mutation = operation('mutation');
export const subscription = operation('subscription');
