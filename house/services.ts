import { graphqlEndpoint } from './graphql/endpoint';
import { clientSchema, customerSchema } from './graphql/schemas';
import { notFound, routes } from './http';
import { identity } from './identity/service';
import { media } from './media/service';
import type { Services } from './server';

export const services: Services = {
  handlers: {
    customer: routes({
      'POST /graphql': graphqlEndpoint(customerSchema, 'x-pelquin-trace-id'),
    }),
    client: routes({ 'POST /graphql': graphqlEndpoint(clientSchema, 'uber-trace-id') }),
    identity,
    media,
  },
  fallback: notFound,
};
