import { createFarewells, type FarewellsWorld } from './farewells';
import { createHeldSession } from './heldSession';
import { createOperations, type OperationsWorld } from './operations';
import { createRenewal, type RenewalWorld } from './renewal';
import { createSessionStore } from './sessionStore';
import { createSynchronisation, type SynchronisationWorld } from './synchronisation';
import { startUpkeep, type UpkeepWorld } from './upkeep';

type SessionWorld = Omit<
  FarewellsWorld & OperationsWorld & RenewalWorld & SynchronisationWorld & UpkeepWorld,
  'held' | 'farewells' | 'renewal' | 'synchronisation'
>;

/** Owns who is signed in. Whatever it needs of the world is handed in. */
export function createSession(world: SessionWorld) {
  const held = createHeldSession(createSessionStore(world.texts, world.edition));
  const farewells = createFarewells({ ...world, held });
  const renewal = createRenewal({ ...world, held, farewells });
  const synchronisation = createSynchronisation({ ...world, held });

  return {
    getState: held.getState,
    subscribe: held.subscribe,
    /** Once for the run of the app. Answers how to stop. */
    start: () => startUpkeep({ ...world, held, farewells, renewal, synchronisation }),
    operations: {
      ...createOperations({ ...world, held, farewells }),
      /** Loads the players of the login anew, and answers them. */
      refreshPlayerAccess: synchronisation.players,
      /** Takes up what the login may do at the academy by now. */
      refreshAcademyAccess: synchronisation.academy,
    },
  };
}
