import { makeSchema } from './endpoint';

export const customerSchema = makeSchema('customer.graphql');
export const clientSchema = makeSchema('client.graphql');
