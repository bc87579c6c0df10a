/*
 * Describes what a coach may send about the own profile and passes it to the domain functions.
 * Field shapes are built once at the top and shared between the routes that create and those that
 * change. Certificates and experiences are addressed by an id in the path, which goes to the
 * domain together with the login.
 */
import { z } from 'zod';

import { type authApi as client } from '@/core/api/authApi';
import { parseExperienceMonth } from '@/core/domain/coachExperience';
import {
  addCertificate,
  addExperience,
  changeCertificate,
  changeCoachProfile,
  changeExperience,
  deleteExperience,
} from '@backend/domain/coachProfiles';
import { type Answers, signedIn } from '@backend/http/operation';

import { documentUpload, filledText } from './fields';

const text = z.string().nullable();
const texts = z.array(z.string());

/**
 * Keys outside this list are refused, and each listed key may be left out. Absent and null differ:
 * a missing city stays as it is, a null city is cleared. Lists take no null, so they are emptied
 * with [].
 */
const changes = z
  .strictObject({
    city: text,
    languages: texts,
    title: text,
    primary_sport: text,
    sports: texts,
    age_groups: texts,
    skill_levels: texts,
    bio: text,
    philosophy: text,
    certifications: texts,
    education: text,
    first_aid_certified: z.boolean(),
    previous_clubs: text,
    achievements: text,
  })
  .partial();

/**
 * The refinement tests the text but does not convert it, so a value such as "Mar 2019" travels on
 * as written and has to be parsed again wherever months are compared.
 */
const month = z.string().refine((written) => parseExperienceMonth(written) !== undefined, 'Select a month and a year.');

/**
 * Used for uploading and for changing. A change must send these three keys again, with null where
 * there is no value, while the file fields become optional there, so that the name can be
 * corrected without a new picture.
 */
const certificate = {
  name: filledText('Enter the certification or licence name.'),
  issuer: text,
  issued_at: month.nullable(),
};

/**
 * Creating and changing take the same full set, so a change replaces the whole entry and is no
 * patch of single fields. The shape looks at each field alone; it does not compare end_date with
 * start_date.
 */
const experience = {
  experience_type: z.enum(['organization', 'independent']),
  title: filledText('Enter your role or coaching title.'),
  organization: text,
  location: text,
  start_date: month,
  end_date: month.nullable(),
  is_current: z.boolean(),
  description: text,
};

/** The part of the logins' namespace with which a coach keeps the own profile. */
export const coachProfileApi = {
  updateCoachProfile: signedIn('PATCH /auth/coach-profile', { body: changes }, ({ login, body }) =>
    changeCoachProfile(login, body),
  ),
  uploadCoachCertificateDocument: signedIn(
    'POST /auth/coach-certificate-document',
    { body: { ...certificate, ...documentUpload } },
    ({ state, login, body }) => addCertificate(state, login, body),
  ),
  updateCoachCertificate: signedIn(
    'PATCH /auth/coach-certificates/:certificateId',
    { body: { ...certificate, ...z.strictObject(documentUpload).partial().shape } },
    ({ state, login, params, body }) => changeCertificate(state, login, params.certificateId, body),
  ),
  createCoachExperience: signedIn('POST /auth/coach-experiences', { body: experience }, ({ state, login, body }) =>
    addExperience(state, login, body),
  ),
  updateCoachExperience: signedIn(
    'PATCH /auth/coach-experiences/:experienceId',
    { body: experience },
    ({ login, params, body }) => changeExperience(login, params.experienceId, body),
  ),
  deleteCoachExperience: signedIn('DELETE /auth/coach-experiences/:experienceId', {}, ({ login, params }) =>
    deleteExperience(login, params.experienceId),
  ),
} satisfies Answers<typeof client>;
