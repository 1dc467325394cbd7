import { readFileSync } from 'node:fs';
import {
  buildSchema,
  execute,
  getOperationAST,
  isObjectType,
  parse,
  validate,
  type DocumentNode,
  type GraphQLSchema,
} from 'graphql';

import { projectFile } from '../files';
import { withFault } from '../faults';
import type { House } from '../house';
import { readBody, type Handler } from '../http';
import type { Client } from '../store/types';

export type Context = {
  house: House;
  viewer?: Client;
  /** Where the caller reached the house: the beginning of every address in an answer. */
  origin: string;
};

/**
 * By type, then field. The source is the record that the parent's resolver gave, usually one of
 * the store's own; a field without a resolver reads the member of its name. Records of an
 * interface or a union carry their `__typename`.
 */
export type Resolvers = Record<
  string,
  Record<string, (source: never, args: never, context: Context) => unknown>
>;

export function makeSchema(file: string, ...parts: Resolvers[]): GraphQLSchema {
  const schema = buildSchema(readFileSync(projectFile('house/graphql', file), 'utf8'));
  for (const [typeName, fields] of parts.flatMap(Object.entries)) {
    const type = schema.getType(typeName);
    if (!isObjectType(type)) throw new Error(`${file} has no object type ${typeName}`);
    for (const [name, resolve] of Object.entries(fields)) {
      const field = type.getFields()[name];
      if (!field) throw new Error(`${file} has no field ${typeName}.${name}`);
      field.resolve = resolve as unknown as typeof field.resolve;
    }
  }
  return schema;
}

/** Documents come from the app, which sends the same few again and again. */
const known = new WeakMap<GraphQLSchema, Map<string, DocumentNode>>();

/** The valid document of a text; throws the first of its errors. */
export function readDocument(schema: GraphQLSchema, text: string): DocumentNode {
  const documents = known.get(schema) ?? new Map<string, DocumentNode>();
  known.set(schema, documents);
  const cached = documents.get(text);
  if (cached) return cached;
  const document = parse(text);
  const [error] = validate(schema, document);
  if (error) throw error;
  if (documents.size > 500) documents.clear();
  documents.set(text, document);
  return document;
}

/** GraphQL over HTTP, for the viewer that the bearer token names. Its answers tell the house's time. */
export function graphqlEndpoint(schema: GraphQLSchema, traceHeader: string): Handler {
  const run: Handler = async ({ house, request, url }) => {
    const headers = { [traceHeader]: crypto.randomUUID() };
    const refuse = (status: number, message: string, code?: string) =>
      Response.json({ errors: [{ message, extensions: { code } }] }, { status, headers });

    if (request.method !== 'POST') return refuse(405, 'Send the operation with POST');
    const viewer = house.identity.viewerOf(request.headers.get('authorization'));
    if (viewer === 'refused') {
      return refuse(401, 'The access token is invalid or has expired', 'UNAUTHENTICATED');
    }
    const { query, variables, operationName } = await readBody(request);
    let document: DocumentNode;
    try {
      document = readDocument(schema, String(query));
    } catch (error) {
      return refuse(400, error instanceof Error ? error.message : 'Unreadable operation');
    }

    const name =
      typeof operationName === 'string' ? operationName : getOperationAST(document)?.name?.value;
    const fault = house.faults.take((target) => target === name);
    return withFault(fault, async () => {
      const result = await execute({
        schema,
        document,
        operationName: name,
        variableValues: variables as Record<string, unknown> | undefined,
        contextValue: { house, viewer, origin: url.origin } satisfies Context,
      });
      return Response.json(result, { headers });
    });
  };
  return async (call) => {
    const answer = await run(call);
    const time = new Date(call.house.store.now()).toUTCString();
    // A connection that closes has no headers to set.
    if (answer.type !== 'error') answer.headers.set('date', time);
    return answer;
  };
}
