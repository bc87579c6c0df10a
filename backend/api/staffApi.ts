import { type staffApi as client } from '@/core/api/staffApi';
import { membershipsOf } from '@backend/domain/staff';
import { type Answers, signedIn } from '@backend/http/operation';

export const staffApi = {
  listMyAcademies: signedIn('GET /staff/me/academies', {}, ({ state, login }) => membershipsOf(state, login)),
} satisfies Answers<typeof client>;
