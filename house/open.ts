import { createHouse, type House } from './house';
import { fileKeep } from './identity/keep';
import { drawFirstPictures } from './media/firstPictures';
import { roomsOf } from './saleRooms/rooms';
import { prepareSearch } from './search/indexes';
import { startServer, type Services } from './server';
import { services, webApp } from './services';
import { packApp } from './webApp';

/** Opens a house for good: its sales run, and who is signed in stays so when it opens again. */
export async function openHouse(
  port: number,
  { host = '127.0.0.1', ...changes }: Partial<Services> & { host?: string } = {},
): Promise<House> {
  const house = createHouse(fileKeep(port));
  await startServer(house, { ...services, ...changes }, { port, host });
  roomsOf(house).start();
  return house;
}

/** Does beforehand what the first visitors would otherwise wait for. */
export function prepareForVisitors({ store }: House): void {
  prepareSearch(store);
  // Whoever asks for one that failed hears of it.
  drawFirstPictures(store).catch(() => undefined);
  // Without them, gzip serves.
  packApp(webApp).catch(() => undefined);
}
