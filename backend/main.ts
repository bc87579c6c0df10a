/*
 * Starts the backend and, once that has succeeded, prints where each served edition is found, who
 * can sign in there and which staff invitations carry a token. From then on mails are printed as
 * links to the console. In a terminal it also opens a prompt that offers the operator's methods by
 * name.
 */
import { start } from 'node:repl';

import { type AppVariant } from '@/core/buildConfig';

import { inviteeOf } from './domain/staffInvitations';
import { cast, PASSWORD } from './seed/logins';
import { startServer } from './server';
import { recordOf, type State } from './state';

const { API_PORT, PLAYER_PORT, PARTNER_PORT, HOT_RELOAD } = process.env;
/**
 * An empty variable falls back to its default too, because of `||`. With HOT_RELOAD set, the
 * spread adds nothing and only `api` is left.
 */
const ports = {
  api: Number(API_PORT || 8000),
  // Hot reload serves the pages itself, perhaps beside a backend that has these.
  ...(!HOT_RELOAD && { player: Number(PLAYER_PORT || 8001), partner: Number(PARTNER_PORT || 8002) }),
};

const names = { player: 'Kevrando', partner: 'Kevrando Partner' };
/** Hot reload serves one of them, and says itself where; nobody may have built the other. */
const editions = (['player', 'partner'] as const).filter((edition) => !HOT_RELOAD || edition === HOT_RELOAD);

const usersOf = (edition: AppVariant) =>
  Object.values(cast)
    .filter((member) => member.edition === edition)
    .map(({ login, about }) => `  ${login.email.padEnd(23)}${login.full_name}: ${about}`);

/** What academies have shared with those whom they have invited. */
const inviteTokensIn = (state: State) =>
  state.staffInvitations.flatMap(({ token, staff_id }) => {
    const { full_name } = inviteeOf(state, recordOf(state.staff, staff_id));
    return token ? `  ${token}  invites ${full_name} to an academy's staff` : [];
  });

startServer({ ports }).then(
  (server) => {
    const { addresses, state } = server;
    // Under hot reload this is empty, so a printed mail shows its path alone.
    const addressOf = (edition: AppVariant) => (HOT_RELOAD ? '' : addresses[edition]);
    const lines = [
      ...editions.flatMap((edition) => [
        '',
        `${names[edition].padEnd(18)}${addressOf(edition)}`.trimEnd(),
        ...usersOf(edition),
      ]),
      ...(editions.includes('partner') ? inviteTokensIn(state) : []),
      '',
      `Everyone's password is "${PASSWORD}". What you change lasts until you stop this with Ctrl+C.`,
      '',
    ];
    console.log(lines.join('\n'));
    server.state.deliver = ({ to, edition, path }) => console.log(`Mail to ${to}: ${addressOf(edition)}${path}`);
    // Without a terminal the prompt would reach the end of its input at once, and its exit handler
    // would stop the servers.
    if (process.stdin.isTTY) prompt(server);
  },
  (error: NodeJS.ErrnoException & { port?: number }) => {
    // Thrown again, any other failure ends the process with its stack. Errors of the success
    // callback don't come here, as both are arguments of one `then`.
    if (error.code !== 'EADDRINUSE') throw error;
    console.error(
      `Port ${error.port} is taken. End what uses it, or choose others with API_PORT, PLAYER_PORT and PARTNER_PORT.`,
    );
    process.exit(1);
  },
);

/** Node's own prompt, for what happens outside the app. */
function prompt({ operator, clock }: Awaited<ReturnType<typeof startServer>>) {
  console.log(
    `What happens outside the app can be typed here: ${Object.keys(operator).join(', ')}.\nTry approve('rising palm') or passDays(7).\n`,
  );
  // Wraps an operator method so that a wrong name prints just its message. The clock is read after
  // the call, so passDays(7) reports the new date.
  const act =
    (happen: (...args: never[]) => unknown) =>
    (...args: never[]) => {
      try {
        happen(...args);
        console.log(`Done, on ${clock.date()}.`);
      } catch (error) {
        console.log(error instanceof Error ? error.message : error);
      }
    };
  // The open servers would keep the process alive after the prompt is left, hence the explicit
  // exit.
  const { context } = start({ prompt: '> ', ignoreUndefined: true }).on('exit', () => process.exit());
  for (const [name, happen] of Object.entries(operator)) context[name] = act(happen);
}
