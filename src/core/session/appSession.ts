import { authApi } from '@/core/api/authApi';
import { playerApi } from '@/core/api/playerApi';
import { staffApi } from '@/core/api/staffApi';
import { APP_VARIANT } from '@/core/config';

import { createSession } from './session';

/** The one session of this run of the app. Components read it with `useAuth`. */
export const appSession = createSession({ authApi, playerApi, staffApi, edition: APP_VARIANT, now: Date.now });
