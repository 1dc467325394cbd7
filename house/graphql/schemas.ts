import { makeSchema } from './endpoint';
import { auctionResolvers } from './resolvers/auctions';
import { bidResolvers } from './resolvers/bids';

export const customerSchema = makeSchema('customer.graphql', auctionResolvers, bidResolvers);
export const clientSchema = makeSchema('client.graphql');
