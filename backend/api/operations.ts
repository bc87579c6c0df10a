import { academyApi } from './academyApi';
import { authApi } from './authApi';
import { notificationApi } from './notificationApi';
import { playerApi } from './playerApi';
import { staffApi } from './staffApi';

/** All that the backend can do, a line a namespace. */
export const operations = [academyApi, authApi, notificationApi, playerApi, staffApi].flat();
