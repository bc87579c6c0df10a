/*
 * Lists the requests that academyApi and academyClosureApi are expected to send, one row for each
 * call. Building the table sends nothing, because sends wraps the call in a function for whoever
 * runs the row. Many samples serve both as argument and as expected body, which states that the
 * operation neither adds nor drops a field; where it must add one, the row spells out the larger
 * body. Ids such as 'a/1' contain a slash on purpose: put into a path unencoded, they would give a
 * different URL from the expected a%2F1.
 */
import { academyApi } from '@/core/api/academyApi';
import { academyClosureApi } from '@/core/api/academyClosureApi';
import { type BranchEntry } from '@/core/api/records/academy';
import { type NewOwnershipTransferRequest } from '@/core/api/records/ownershipTransfer';
import { type NewPlan } from '@/core/api/records/plan';

import { accessToken, sends } from './expectedRequest';

/**
 * Has no country: the row for findBranchLocationCandidates expects the operation to add 'India'
 * itself.
 */
const address = { address_line_1: '4 Park Road', city: 'Pune', state: 'Maharashtra', postal_code: '411001' };
/**
 * The part that creation and update have in common. The create row adds a branches list, and the
 * update sample below adds nullable fields and a single branch.
 */
const application = {
  name: 'North Star',
  sport_type: 'football, cricket',
  license_registration_number: 'MH-1',
  owner_declaration_accepted: true,
  submit_for_review: false,
};
/**
 * Sent inside the branches list on creation, but alone as primary_branch on update.
 */
const branch: BranchEntry = { name: 'Main', address_line_1: '4 Park Road', city: 'Pune', location_confirmed: false };
/**
 * The update row expects this same object as its body, so the two nulls have to go out as null
 * instead of being left out.
 */
const changes = { ...application, description: null, license_issuing_authority: null, primary_branch: branch };
/**
 * Carries player_id in the body for the PUT, whereas reading and deleting a rating name the player
 * in the query.
 */
const rating = { player_id: 'p-1', enrollment_id: 'e-1', rating: 5, comment: null };
const photo = { file_name: 'front.jpg', content_type: 'image/jpeg', image_base64: 'AAAA' };
/**
 * The content sits in file_base64 here and in image_base64 for the photo, so the two samples are
 * not interchangeable.
 */
const license = { file_name: 'license.jpg', content_type: 'image/jpeg', file_base64: 'AAAA' };
/**
 * createPlan must add currency_code 'INR' to these fields. updatePlan sends them as they are, and
 * also accepts a lone field such as is_active.
 */
const plan: NewPlan = {
  name: 'Starter',
  sport_type: 'football',
  session_count: 12,
  validity_days: 30,
  price_minor: 250_000,
  plan_tier: 'standard',
  benefits: ['Free kit'],
};
/**
 * The annotation checks the sample here, where it is written; without it TypeScript would infer
 * plain string for previous_owner_action.
 */
const transfer: NewOwnershipTransferRequest = {
  recipient_full_name: 'Ravi Shah',
  recipient_email: 'ravi@example.com',
  recipient_phone: '+919876543210',
  previous_owner_action: 'remove',
  reason: 'Retiring soon',
};
const closure = {
  current_password: 'secret-1',
  confirmation_name: 'North Star',
  reason: 'Moving away',
  last_service_date: '2026-12-31',
};
/**
 * Posted to a path that names only the academy, so cancelling a closure needs no request id.
 * Cancelling an ownership transfer is the reverse: its path holds the request id and no academy.
 */
const cancellation = { current_password: 'secret-1', reason: 'Staying after all' };

/**
 * The first rows fix defaults and encoding. No arguments give page 1 with 20 entries, and an empty
 * q leaves no trace in the URL. In a query 'Navi Mumbai' becomes Navi+Mumbai and 'a&b' becomes
 * a%26b. Latitude 0 must stay in the listHome URL, so dropping every falsy value would break that
 * row. The order of the parameters is part of the expected string.
 */
export const academyRequests = [
  sends(academyApi.list, [], 'GET /academies?page=1&page_size=20'),
  sends(
    academyApi.list,
    [{ sport_type: 'football', city: 'Navi Mumbai', q: 'a&b', page: 2, page_size: 5 }],
    'GET /academies?sport_type=football&city=Navi+Mumbai&q=a%26b&page=2&page_size=5',
  ),
  sends(academyApi.list, [{ q: '' }], 'GET /academies?page=1&page_size=20'),
  sends(academyApi.listHome, [], 'GET /academies/home?limit=6'),
  sends(
    academyApi.listHome,
    [{ sport_type: 'football', latitude: 0, longitude: -73.5, limit: 3 }],
    'GET /academies/home?sport_type=football&latitude=0&longitude=-73.5&limit=3',
  ),
  sends(academyApi.get, ['a/1'], 'GET /academies/a%2F1'),
  sends(academyApi.listPlans, ['a/1'], 'GET /academies/a%2F1/plans'),
  sends(academyApi.listPublicBatches, ['a/1'], 'GET /academies/a%2F1/public-batches?page=1&page_size=20'),
  sends(
    academyApi.listPublicBatches,
    ['a/1', { sport_type: 'Table Tennis', page: 2, page_size: 3 }],
    'GET /academies/a%2F1/public-batches?sport_type=Table+Tennis&page=2&page_size=3',
  ),
  sends(academyApi.getPublicBatch, ['a/1', 'b/1'], 'GET /academies/a%2F1/public-batches/b%2F1'),
  sends(academyApi.listRatings, ['a/1'], 'GET /academies/a%2F1/ratings?limit=50'),
  sends(academyApi.listRatings, ['a/1', 100], 'GET /academies/a%2F1/ratings?limit=100'),

  sends(academyApi.getMyRating, ['a/1', 'p&1', accessToken], 'GET /academies/a%2F1/ratings/me?player_id=p%261'),
  sends(academyApi.upsertMyRating, ['a/1', rating, accessToken], 'PUT /academies/a%2F1/ratings/me', rating),
  sends(academyApi.deleteMyRating, ['a/1', 'p&1', accessToken], 'DELETE /academies/a%2F1/ratings/me?player_id=p%261'),

  sends(academyApi.findBranchLocationCandidates, [address], 'POST /locations/academy-address-candidates', {
    ...address,
    country: 'India',
  }),
  sends(academyApi.create, [{ ...application, branches: [branch] }, accessToken], 'POST /academies', {
    ...application,
    branches: [branch],
  }),
  sends(academyApi.getManageableDetail, ['a/1', accessToken], 'GET /academies/a%2F1/manage'),
  sends(academyApi.update, ['a/1', changes, accessToken], 'PATCH /academies/a%2F1', changes),
  sends(academyApi.withdrawApplication, ['a/1', accessToken], 'POST /academies/a%2F1/application/withdraw'),
  sends(academyApi.uploadBackgroundImage, ['a/1', photo, accessToken], 'POST /academies/a%2F1/background-image', photo),
  sends(
    academyApi.uploadLicenseDocument,
    ['a/1', license, accessToken],
    'POST /academies/a%2F1/license-document',
    license,
  ),
  sends(academyApi.listBranches, ['a/1', accessToken], 'GET /academies/a%2F1/branches'),
  sends(academyApi.getPaymentSettings, ['a/1', accessToken], 'GET /academies/a%2F1/payment-settings'),
  sends(
    academyApi.updatePaymentSettings,
    ['a/1', { cash_payments_enabled: false }, accessToken],
    'PATCH /academies/a%2F1/payment-settings',
    { cash_payments_enabled: false },
  ),

  sends(academyApi.listManageablePlans, ['a/1', accessToken], 'GET /academies/a%2F1/plans/manage'),
  sends(academyApi.createPlan, ['a/1', plan, accessToken], 'POST /academies/a%2F1/plans', {
    ...plan,
    currency_code: 'INR',
  }),
  sends(academyApi.updatePlan, ['a/1', 'p/1', plan, accessToken], 'PATCH /academies/a%2F1/plans/p%2F1', plan),
  sends(
    academyApi.updatePlan,
    ['a/1', 'p/1', { is_active: false }, accessToken],
    'PATCH /academies/a%2F1/plans/p%2F1',
    { is_active: false },
  ),
  sends(academyApi.deletePlan, ['a/1', 'p/1', accessToken], 'DELETE /academies/a%2F1/plans/p%2F1'),

  sends(
    academyApi.getOwnershipTransferReadiness,
    ['a/1', accessToken],
    'GET /academies/a%2F1/ownership-transfer-readiness',
  ),
  sends(
    academyApi.listOwnershipTransferRequests,
    ['a/1', accessToken],
    'GET /academies/a%2F1/ownership-transfer-requests',
  ),
  sends(
    academyApi.createOwnershipTransferRequest,
    ['a/1', transfer, accessToken],
    'POST /academies/a%2F1/ownership-transfer-requests',
    transfer,
  ),
  sends(
    academyApi.cancelOwnershipTransferRequest,
    ['r/1', accessToken],
    'POST /ownership-transfer-requests/r%2F1/cancel',
  ),

  sends(academyClosureApi.getPreview, ['a/1', accessToken], 'GET /academies/a%2F1/closure-preview'),
  sends(academyClosureApi.getCurrent, ['a/1', accessToken], 'GET /academies/a%2F1/closure'),
  sends(academyClosureApi.listHistory, ['a/1', accessToken], 'GET /academies/a%2F1/closure-requests'),
  sends(academyClosureApi.getRequest, ['a/1', 'r/1', accessToken], 'GET /academies/a%2F1/closure-requests/r%2F1'),
  sends(academyClosureApi.request, ['a/1', closure, accessToken], 'POST /academies/a%2F1/closure-requests', closure),
  sends(
    academyClosureApi.cancel,
    ['a/1', cancellation, accessToken],
    'POST /academies/a%2F1/closure/cancel',
    cancellation,
  ),
];
