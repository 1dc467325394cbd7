import { openHouse, prepareForVisitors } from './open';

const port = Number(process.env.PORT ?? 8080);

openHouse(port, { host: process.env.HOST }).then(
  (house) => {
    console.log(`The house is open at http://localhost:${port}`);
    prepareForVisitors(house);
  },
  (error: NodeJS.ErrnoException) => {
    console.error(
      error.code === 'EADDRINUSE'
        ? `Port ${port} is taken. Choose another one: PORT=8090 npm start`
        : error,
    );
    process.exit(1);
  },
);
