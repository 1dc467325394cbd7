import { makeSchema } from './endpoint';
import { auctionResolvers } from './resolvers/auctions';
import { bidResolvers } from './resolvers/bids';
import { lotResolvers } from './resolvers/lots';

export const customerSchema = makeSchema(
  'customer.graphql',
  auctionResolvers,
  lotResolvers,
  bidResolvers,
);
export const clientSchema = makeSchema('client.graphql');
