import { createHouse } from './house';
import { roomsOf } from './saleRooms/rooms';
import { startServer } from './server';
import { services } from './services';

const port = Number(process.env.PORT ?? 8080);
const host = process.env.HOST ?? '127.0.0.1';

const house = createHouse();
roomsOf(house).start();
startServer(house, services, { port, host }).then(
  () => console.log(`The house is open at http://localhost:${port}`),
  (error: NodeJS.ErrnoException) => {
    console.error(
      error.code === 'EADDRINUSE'
        ? `Port ${port} is taken. Choose another one: PORT=8090 npm start`
        : error,
    );
    process.exit(1);
  },
);
