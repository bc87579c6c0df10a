import { createHeldSession } from './heldSession';
import { createOperations, type OperationsWorld } from './operations';
import { createRenewal, type RenewalWorld } from './renewal';
import { createSessionStore, type TextStore } from './sessionStore';
import { createSynchronisation, type SynchronisationWorld } from './synchronisation';
import { startUpkeep, type UpkeepWorld } from './upkeep';

export type SessionWorld = Omit<
  OperationsWorld & RenewalWorld & SynchronisationWorld & UpkeepWorld,
  'held' | 'renewal' | 'synchronisation'
> & { texts: TextStore };

/** Owns who is signed in. Whatever it needs of the world is handed in. */
export function createSession(world: SessionWorld) {
  const held = createHeldSession(createSessionStore(world.texts, world.edition));
  const renewal = createRenewal({ ...world, held });
  const synchronisation = createSynchronisation({ ...world, held });

  return {
    getState: held.getState,
    subscribe: held.subscribe,
    /** Once for the run of the app. Answers how to stop. */
    start: () => startUpkeep({ ...world, held, renewal, synchronisation }),
    operations: {
      ...createOperations({ ...world, held }),
      /** Loads the players of the login anew, and answers them. */
      refreshPlayerAccess: synchronisation.players,
    },
  };
}
