import { collector } from './collector/service';
import { desk, devicePushes } from './desk/service';
import { feed } from './feed/service';
import { projectFile } from './files';
import { film } from './films/films';
import { graphqlEndpoint } from './graphql/endpoint';
import { clientSchema, customerSchema } from './graphql/schemas';
import { forOwnMachine, forOwnPages, routes } from './http';
import { identity } from './identity/service';
import { media } from './media/service';
import { stream } from './saleRooms/player';
import { roomsOf } from './saleRooms/rooms';
import { searchService } from './search/service';
import type { Services } from './server';
import { site } from './site/service';
import { updates } from './updates/service';
import { serveApp } from './webApp';

export const webApp = projectFile('dist/web');

export const services: Services = {
  handlers: {
    customer: routes({
      'POST /graphql': graphqlEndpoint(customerSchema, 'x-pelquin-trace-id'),
    }),
    client: routes({ 'POST /graphql': graphqlEndpoint(clientSchema, 'uber-trace-id') }),
    collector,
    desk: forOwnMachine(forOwnPages(desk)),
    feed,
    identity: forOwnPages(identity),
    media: routes({
      'GET /playback/v1/accounts/:account/videos/:id/high.mp4': film,
      'GET *': media,
    }),
    pushes: devicePushes,
    search: searchService,
    site: forOwnPages(site),
    stream,
    updates: updates(webApp),
  },
  fallback: serveApp(webApp),
  onSocket: (socket, house) => roomsOf(house).sockets.accept(socket),
};
