import { makeSchema } from './endpoint';
import { auctionResolvers } from './resolvers/auctions';
import { biddingResolvers } from './resolvers/bidding';
import { bidListResolvers } from './resolvers/bidLists';
import { cardResolvers } from './resolvers/cards';
import { clientResolvers } from './resolvers/client';
import { deviceResolvers } from './resolvers/devices';
import { lotResolvers } from './resolvers/lots';
import { retailResolvers } from './resolvers/retail';
import { saveResolvers } from './resolvers/saves';
import { topicResolvers } from './resolvers/topics';

export const customerSchema = makeSchema(
  'customer.graphql',
  deviceResolvers,
  auctionResolvers,
  lotResolvers,
  biddingResolvers,
);
export const clientSchema = makeSchema(
  'client.graphql',
  clientResolvers,
  cardResolvers,
  bidListResolvers,
  saveResolvers,
  topicResolvers,
  retailResolvers,
);
