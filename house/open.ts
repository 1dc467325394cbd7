import { createHouse, type House } from './house';
import { fileKeep } from './identity/keep';
import { drawFirstPictures } from './media/firstPictures';
import { roomsOf } from './saleRooms/rooms';
import { prepareSearch } from './search/indexes';
import { startServer, type Services } from './server';
import { services } from './services';

/** Opens a house for good: its sales run, and who is signed in stays so when it opens again. */
export async function openHouse(
  port: number,
  { host = '127.0.0.1', ...changes }: Partial<Services> & { host?: string } = {},
): Promise<House> {
  const house = createHouse(fileKeep(port));
  prepareSearch(house.store);
  await startServer(house, { ...services, ...changes }, { port, host });
  roomsOf(house).start();
  // Whoever asks for one that failed hears of it.
  drawFirstPictures(house.store).catch(() => undefined);
  return house;
}
