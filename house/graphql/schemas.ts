import { makeSchema } from './endpoint';
import { auctionResolvers } from './resolvers/auctions';
import { biddingResolvers } from './resolvers/bidding';
import { lotResolvers } from './resolvers/lots';

export const customerSchema = makeSchema(
  'customer.graphql',
  auctionResolvers,
  lotResolvers,
  biddingResolvers,
);
export const clientSchema = makeSchema('client.graphql');
