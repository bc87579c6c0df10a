import { membershipsOf } from '@backend/domain/staff';
import { signedIn } from '@backend/http/operation';

export const staffApi = [signedIn('GET /staff/me/academies', {}, ({ state, login }) => membershipsOf(state, login))];
