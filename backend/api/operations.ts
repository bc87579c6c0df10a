import { type Operation } from '@backend/http/operation';

import { academyApi } from './academyApi';
import { academyClosureApi } from './academyClosureApi';
import { announcementApi } from './announcementApi';
import { authApi } from './authApi';
import { commerceApi } from './commerceApi';
import { notificationApi } from './notificationApi';
import { operationsApi } from './operationsApi';
import { payoutAccountApi } from './payoutAccountApi';
import { payoutApi } from './payoutApi';
import { platformAnnouncementApi } from './platformAnnouncementApi';
import { playerAccountClaimApi } from './playerAccountClaimApi';
import { playerApi } from './playerApi';
import { reportApi } from './reportApi';
import { staffApi } from './staffApi';
import { supportApi } from './supportApi';
import { tournamentApi } from './tournamentApi';

/** All that the backend can do, a line a namespace. */
export const operations: Operation[] = [
  academyApi,
  academyClosureApi,
  announcementApi,
  authApi,
  commerceApi,
  notificationApi,
  operationsApi,
  payoutAccountApi,
  payoutApi,
  platformAnnouncementApi,
  playerAccountClaimApi,
  playerApi,
  reportApi,
  staffApi,
  supportApi,
  tournamentApi,
].flatMap((namespace) => Object.values<Operation | Operation[]>(namespace).flat());
