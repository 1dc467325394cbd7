import { enumeration } from '@/core/enumeration';

import {
  anything,
  boolean,
  closed,
  DecodeError,
  envelope,
  fragment,
  from,
  IntOfString,
  list,
  long,
  mutation,
  object,
  open,
  optional,
  query,
  spread,
  text,
  union,
  variable,
} from './codec';

const Metal = enumeration('Gold', 'Silver');
const maker = fragment('Maker', 'Person', { fullName: text });
const box = fragment('Box', 'Thing', { maker: optional(maker), weight: long });

const BoxQuery = query(
  'BoxQuery',
  { id: 'String!', metal: variable('Metal', closed(Metal)) },
  {
    box: from('box(id: $id)', box),
    shelf: object({
      first: from('boxes(first: 1)', list(box)),
      open: from('open', optional(boolean), 'open_'),
      box: spread(box),
      __typename: text,
    }),
    event: envelope({
      kind: spread(union({ Sold: { price: long }, Lost: { note: optional(text) } })),
      id: text,
    }),
  },
);

const aBox = { __typename: 'Thing', maker: { __typename: 'Person', fullName: 'Ada' }, weight: 3 };
const answer = {
  box: { ...aBox, maker: null },
  shelf: { first: [aBox], open_: true, ...aBox, __typename: 'Shelf' },
  event: { __typename: 'Sold', price: 5, id: 'e1' },
};

test('a document asks for every field in order and holds each fragment once', () => {
  expect(BoxQuery.query.replaceAll('\n', ' ')).toBe(
    'query BoxQuery($id: String!, $metal: Metal) { ' +
      'box(id: $id) { __typename ...Box } ' +
      'shelf { first: boxes(first: 1) { __typename ...Box } open_: open ...Box __typename } ' +
      'event { __typename ... on Sold { __typename price } ... on Lost { __typename note } id } } ' +
      'fragment Box on Thing { __typename maker { __typename ...Maker } weight } ' +
      'fragment Maker on Person { __typename fullName }',
  );
});

test('an answer is decoded into a record and encoded back', () => {
  const record = BoxQuery.parse(answer);
  expect(record.box.maker).toBeUndefined();
  expect(record.shelf).toMatchObject({ open: true, first: [{ weight: 3 }], box: { weight: 3 } });
  expect(record.event).toEqual({ kind: { __typename: 'Sold', price: 5 }, id: 'e1' });
  expect(BoxQuery.serialize(record)).toEqual(answer);
});

test('a member of a union that is not named keeps its type name alone', () => {
  const event = { __typename: 'Stolen', price: 'a lot', id: 'e2' };
  const record = BoxQuery.parse({ ...answer, event });
  expect(record.event.kind).toEqual({ __typename: 'UnspecifiedFragment', typeName: 'Stolen' });
  expect(BoxQuery.serialize(record)).toMatchObject({ event: { id: 'e2' } });
});

test('one value at fault refuses the whole answer and is pointed at', () => {
  const bad = { ...answer, shelf: { ...answer.shelf, first: [aBox, { ...aBox, weight: 1.5 }] } };
  let error: unknown;
  try {
    BoxQuery.parse(bad);
  } catch (caught) {
    error = caught;
  }
  expect(error).toBeInstanceOf(DecodeError);
  expect(error).toMatchObject({
    message: 'Expected integer, got number at shelf.first.1.weight',
    path: ['shelf', 'first', 1, 'weight'],
  });
  expect(() => BoxQuery.parse({ ...answer, box: null })).toThrow('Expected object, got null');
});

test.each([
  [long, 500, 500],
  [long, 500.5, 'Expected integer, got number'],
  [long, '500', 'Expected number, got string'],
  [long, undefined, 'Expected number, got undefined'],
  [optional(long), undefined, undefined],
  [IntOfString, '007', 7],
  [IntOfString, '-7', -7],
  [IntOfString, '2147483647', 2147483647],
  [IntOfString, '2147483648', 'Expected whole number'],
  [IntOfString, '', 'Expected whole number'],
  [IntOfString, ' 7', 'Expected whole number'],
  [IntOfString, '7a', 'Expected whole number'],
  [closed(Metal), 'Gold', 'Gold'],
  [closed(Metal), 'gold', 'Expected one of Gold, Silver, got string'],
  [open(Metal), 'Tin', 'Tin'],
  [open(Metal), null, 'Expected text, got null'],
  [anything, { kept: 1.5 }, { kept: 1.5 }],
])('decoding %#', (codec, json, expected) => {
  const decode = () => codec.decode(json);
  if (typeof expected === 'string' && expected.startsWith('Expected')) {
    expect(decode).toThrow(expected);
  } else expect(decode()).toEqual(expected);
});

test('variables without a value are left out', () => {
  const Bid = mutation('Bid', { id: 'String!', amount: 'Long!', session: 'Int' }, { bid: text });
  expect(Bid.serializeVariables({ id: 'a', amount: 0, session: undefined })).toEqual({
    id: 'a',
    amount: 0,
  });
});
