import { readdirSync, readFileSync } from 'node:fs';
import { buildSchema, parse, validate } from 'graphql';

import type { Operation } from '@/api/codec';

import { projectFile } from '../files';

const folder = projectFile('src/api');
const schemas = ['customer.graphql', 'client.graphql'].map((file) =>
  buildSchema(readFileSync(projectFile('house/graphql', file), 'utf8')),
);
const isOperation = (value: unknown): value is Operation<never, unknown> =>
  typeof value === 'object' && value !== null && 'query' in value && 'parse' in value;
const operations = readdirSync(folder)
  .filter((file) => /^\w+\.ts$/.test(file))
  .flatMap((file) => Object.entries(jest.requireActual<object>(`${folder}/${file}`)))
  .filter((entry): entry is [string, Operation<never, unknown>] => isOperation(entry[1]));

test.each(operations)('the house answers the document of %s', (_name, { query }) => {
  const [customer = [], client = []] = schemas.map((schema) => validate(schema, parse(query)));
  const [error] = customer.length < client.length ? customer : client;
  expect(error && `${error.message}\n${query}`).toBeUndefined();
});
