import { type AppVariant } from '@/core/buildConfig';

import { cast, PASSWORD } from './seed/logins';
import { startServer } from './server';

const { API_PORT, PLAYER_PORT, PARTNER_PORT } = process.env;
const ports = {
  api: Number(API_PORT || 8000),
  player: Number(PLAYER_PORT || 8001),
  partner: Number(PARTNER_PORT || 8002),
};

const usersOf = (edition: AppVariant) =>
  Object.values(cast)
    .filter((member) => member.edition === edition)
    .map(({ login, about }) => `  ${login.email.padEnd(23)}${login.full_name}: ${about}`);

startServer({ ports }).then(
  ({ addresses }) => {
    const lines = [
      '',
      `Kevrando          ${addresses.player}`,
      ...usersOf('player'),
      '',
      `Kevrando Partner  ${addresses.partner}`,
      ...usersOf('partner'),
      '',
      `Everyone's password is "${PASSWORD}". What you change lasts until you stop this with Ctrl+C.`,
      '',
    ];
    console.log(lines.join('\n'));
  },
  (error: NodeJS.ErrnoException & { port?: number }) => {
    if (error.code !== 'EADDRINUSE') throw error;
    console.error(
      `Port ${error.port} is taken. End what uses it, or choose others with API_PORT, PLAYER_PORT and PARTNER_PORT.`,
    );
    process.exit(1);
  },
);
