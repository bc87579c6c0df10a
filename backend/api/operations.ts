import { academyApi } from './academyApi';
import { announcementApi } from './announcementApi';
import { authApi } from './authApi';
import { notificationApi } from './notificationApi';
import { playerApi } from './playerApi';
import { staffApi } from './staffApi';
import { tournamentApi } from './tournamentApi';

/** All that the backend can do, a line a namespace. */
export const operations = [
  academyApi,
  announcementApi,
  authApi,
  notificationApi,
  playerApi,
  staffApi,
  tournamentApi,
].flat();
