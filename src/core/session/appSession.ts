import { authApi } from '@/core/api/authApi';
import { setForbiddenHandler, setTokenHandler, setUnauthorizedHandler } from '@/core/api/client';
import { notificationApi } from '@/core/api/notificationApi';
import { playerApi } from '@/core/api/playerApi';
import { staffApi } from '@/core/api/staffApi';
import { APP_VARIANT } from '@/core/config';
import {
  deletePlayerProfilePhoto,
  noteUploadedPhoto,
  readPlayerProfilePhotoUpload,
  wasPhotoUploaded,
} from '@/core/device/playerPhotos';
import { clearStoredPushToken, readStoredPushToken } from '@/core/device/pushToken';
import { clearRecentSearches } from '@/core/device/recentSearches';
import { clearTraces } from '@/core/device/traces';
import { onForeground } from '@/platform/appState';
import * as texts from '@/platform/secureStore';

import { createSession } from './session';

/** The one session of this run of the app. Components read it with `useAuth`. */
export const appSession = createSession({
  authApi,
  notificationApi,
  playerApi,
  staffApi,
  texts,
  pushToken: { read: readStoredPushToken, clear: clearStoredPushToken },
  photos: {
    read: readPlayerProfilePhotoUpload,
    wasUploaded: wasPhotoUploaded,
    noteUpload: noteUploadedPhoto,
    remove: deletePlayerProfilePhoto,
  },
  setTokenHandler,
  setUnauthorizedHandler,
  setForbiddenHandler,
  onForeground,
  clearTraces,
  clearSearches: clearRecentSearches,
  edition: APP_VARIANT,
  now: Date.now,
  // oxlint-disable-next-line no-console -- nobody else is there to hear it
  warn: console.warn,
});
