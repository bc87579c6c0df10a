import { z } from 'zod';

import { type academyApi as client } from '@/core/api/academyApi';
import {
  keepBackgroundImage,
  changeLicenseDocument,
  createAcademy,
  locate,
  manageableAcademy,
  updateAcademy,
  withdrawApplication,
} from '@backend/domain/academyApplications';
import { type Answers, anyone, signedIn, staffWith } from '@backend/http/operation';

import { documentUpload, filledText, imageUpload } from './fields';

const place = {
  name: filledText('Enter the branch name.'),
  address_line_1: filledText('Enter the address.'),
  city: filledText('Enter the city.'),
  state: z.string().optional(),
  postal_code: z.string().optional(),
};
const branch = z.discriminatedUnion('location_confirmed', [
  z.strictObject({ ...place, location_confirmed: z.literal(false) }),
  z.strictObject({
    ...place,
    location_confirmed: z.literal(true),
    latitude: z.number().min(-90).max(90),
    longitude: z.number().min(-180).max(180),
    location_source: z.enum(['nominatim', 'device_gps']),
  }),
]);

const application = {
  name: filledText('Enter the academy name.'),
  sport_type: filledText('Select at least one sport.'),
  license_registration_number: filledText('Enter the license number.'),
  owner_declaration_accepted: z.literal(true, 'Confirm that you are authorized to register this academy.'),
  submit_for_review: z.boolean(),
};

const editor = staffWith('edit_academy_profile');

export const academyApplicationApi = {
  withdrawApplication: staffWith('academy_owner')(
    'POST /academies/:academyId/application/withdraw',
    {},
    ({ state, academy }) => withdrawApplication(state, academy),
  ),
  findBranchLocationCandidates: anyone(
    'POST /locations/academy-address-candidates',
    {
      body: {
        address_line_1: z.string(),
        city: z.string(),
        state: z.string(),
        postal_code: z.string(),
        country: z.literal('India'),
      },
    },
    ({ state, body }) => locate(state, body),
  ),
  create: signedIn(
    'POST /academies',
    {
      body: {
        ...application,
        description: z.string().optional(),
        license_issuing_authority: z.string().optional(),
        branches: z.tuple([branch]),
      },
    },
    ({ state, login, body }) => createAcademy(state, login, body),
  ),
  getManageableDetail: staffWith('academy_admin')('GET /academies/:academyId/manage', {}, ({ state, academy }) =>
    manageableAcademy(state, academy),
  ),
  update: editor(
    'PATCH /academies/:academyId',
    {
      body: {
        ...application,
        description: z.string().nullable(),
        license_issuing_authority: z.string().nullable(),
        primary_branch: branch.optional(),
        background_image_url: z.string().nullable().optional(),
      },
    },
    ({ state, academy, body }) => updateAcademy(state, academy, body),
  ),
  uploadBackgroundImage: editor(
    'POST /academies/:academyId/background-image',
    { body: imageUpload },
    ({ state, academy, body }) => keepBackgroundImage(state, academy, body),
  ),
  uploadLicenseDocument: editor(
    'POST /academies/:academyId/license-document',
    { body: documentUpload },
    ({ state, academy, body }) => changeLicenseDocument(state, academy, body),
  ),
} satisfies Answers<typeof client>;
