import {
  type CoachCertificateDetails,
  type CoachExperience,
  type CoachProfile,
  type CoachProfileChanges,
} from '@/core/api/records/coachProfile';
import { type DocumentUpload } from '@/core/api/records/upload';
import { parseExperienceMonth } from '@/core/domain/coachExperience';
import { EMPTY_COACH_PROFILE } from '@/core/domain/emptyCoachProfile';
import { type Login } from '@backend/records/logins';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

import { discardFile, keepFile } from './files';
import { accountOf, isPlayerLogin } from './logins';
import { membersWith } from './rights';

/** Owners and administrators may coach, too. */
function profileOf(login: Login) {
  if (isPlayerLogin(login)) throw new Refusal(403, 'Only those who work for academies have a coach profile.');
  return login.coach_profile ?? EMPTY_COACH_PROFILE;
}

export function changeCoachProfile(login: Login, changes: Partial<CoachProfileChanges>) {
  login.coach_profile = { ...profileOf(login), ...changes };
  return accountOf(login);
}

/** What a coach's profile lists, one by one. */
type Lists = Pick<CoachProfile, 'certificates' | 'experiences'>;

function entryOf<List extends keyof Lists>(login: Login, list: List, id: string): Lists[List][number] {
  const entry = profileOf(login)[list].find((one) => one.id === id);
  if (!entry) throw new Refusal(404, 'This is no longer in your coach profile.');
  return entry;
}

/** For the coach, and for those who manage an academy where the coach works. */
const keepDocument = (state: State, coach: Login, document: DocumentUpload) =>
  keepFile(
    state,
    document,
    (reader) =>
      reader.id === coach.id ||
      state.staff.some(
        ({ user_id, status, academy_id }) =>
          user_id === coach.id &&
          status === 'active' &&
          membersWith(state, academy_id, ['academy_admin']).some((manager) => manager.user_id === reader.id),
      ),
  );

export function addCertificate(
  state: State,
  login: Login,
  { name, issuer, issued_at, ...document }: CoachCertificateDetails & DocumentUpload,
) {
  const profile = profileOf(login);
  const certificate = {
    id: state.newId(),
    name,
    issuer,
    issued_at,
    skills: [],
    document_name: document.file_name,
    document_url: keepDocument(state, login, document),
  };
  login.coach_profile = { ...profile, certificates: [...profile.certificates, certificate] };
}

/** Its document stays, unless another one comes along. */
export function changeCertificate(
  state: State,
  login: Login,
  id: string,
  { name, issuer, issued_at, file_name, content_type, file_base64 }: CoachCertificateDetails & Partial<DocumentUpload>,
) {
  const certificate = entryOf(login, 'certificates', id);
  if (file_name && content_type && file_base64) {
    const document_url = keepDocument(state, login, { file_name, content_type, file_base64 });
    discardFile(state, certificate.document_url);
    Object.assign(certificate, { document_name: file_name, document_url });
  }
  Object.assign(certificate, { name, issuer, issued_at });
}

type ExperienceDetails = Omit<CoachExperience, 'id'>;

function checkPeriod({ start_date, end_date, is_current }: ExperienceDetails) {
  if (is_current !== (end_date === null)) throw new Refusal(422, 'Only what has ended has an end date.');
  const start = parseExperienceMonth(start_date) ?? 0;
  if ((parseExperienceMonth(end_date) ?? start) < start)
    throw new Refusal(422, 'End date cannot be before the start date.');
}

export function addExperience(state: State, login: Login, details: ExperienceDetails) {
  const profile = profileOf(login);
  checkPeriod(details);
  login.coach_profile = { ...profile, experiences: [...profile.experiences, { id: state.newId(), ...details }] };
}

export function changeExperience(login: Login, id: string, details: ExperienceDetails) {
  const experience = entryOf(login, 'experiences', id);
  checkPeriod(details);
  Object.assign(experience, details);
}

export function deleteExperience(login: Login, id: string) {
  const profile = profileOf(login);
  const experience = entryOf(login, 'experiences', id);
  login.coach_profile = { ...profile, experiences: profile.experiences.filter((one) => one !== experience) };
}
