/*
 * Takes an academy through its application: created as a draft or handed in, reviewed, approved,
 * rejected, withdrawn or suspended, and changed along the way. Edits go through change, which
 * writes them into the record itself or, once the academy is approved, into a pending revision
 * beside it. Approval merges that revision into the record, rejection drops it. Owners get to see
 * the record with the revision laid over it. Fields that hold uploaded files are replaced through
 * overwrite, so that the former file is discarded along with its address.
 */
import {
  type AcademyChanges,
  type AddressToLocate,
  type Branch,
  type BranchEntry,
  type CreatedAcademy,
  type LocationCandidate,
  type ManageableAcademy,
  type NewAcademy,
} from '@/core/api/records/academy';
import { type DocumentUpload, type ImageUpload } from '@/core/api/records/upload';
import { type AcademyRecord } from '@backend/records/academies';
import { type Login } from '@backend/records/logins';
import { Refusal } from '@backend/refusal';
import { type State } from '@backend/state';

import { discardFile, isUploadOf, keepFile } from './files';
import { tellStaff } from './notifications';
import { memberWith } from './rights';

/**
 * The two flags are taken out of the details because the rest is spread into the record, where
 * they don't belong. Of the two, only submit_for_review has an effect here.
 */
export function createAcademy(
  state: State,
  login: Login,
  { branches, submit_for_review, owner_declaration_accepted: _declared, ...details }: NewAcademy,
): CreatedAcademy {
  if (login.primary_role !== 'academy_owner') throw new Refusal(403, 'Only academy owners can register an academy.');
  // The order of the fields matters: the nulls before the details are defaults that the owner's
  // entries replace, while status, version and approval come after them and can't be set from
  // outside.
  const academy: AcademyRecord = {
    id: state.newId(),
    description: null,
    license_issuing_authority: null,
    license_document_name: null,
    license_document_url: null,
    ...details,
    onboarding_status: submit_for_review ? 'pending_review' : 'draft',
    operational_status: 'active',
    review_submission_version: submit_for_review ? 1 : 0,
    profile_image_url: null,
    background_image_url: null,
    cash_payments_enabled: false,
    approved_at: null,
    updated_at: state.clock.instant(),
    kyc_notes: null,
    pending_profile_revision: null,
    branches: branches.map((branch) => branchOf(state, branch)),
  };
  state.academies.push(academy);
  // Ownership is not a field of the academy. This row is what links the login to it, and
  // manageableAcademy finds the owner by it.
  state.staff.push({
    id: state.newId(),
    academy_id: academy.id,
    user_id: login.id,
    staff_role: 'academy_owner',
    status: 'active',
    assigned_sports: [],
    permissions: {},
  });
  const { id: academy_id, onboarding_status, operational_status, review_submission_version } = academy;
  return { academy_id, onboarding_status, operational_status, review_submission_version };
}

/**
 * With a former branch, its id and second address line carry over, the latter unless the entry
 * brings its own. State, postal code and position start from null again, so a moved branch doesn't
 * keep the coordinates of its old address. The confirmation is turned from a flag into the time it
 * was given.
 */
function branchOf(state: State, { location_confirmed, ...entry }: BranchEntry, former?: Branch): Branch {
  return {
    id: former?.id ?? state.newId(),
    address_line_2: former?.address_line_2 ?? null,
    state: null,
    postal_code: null,
    latitude: null,
    longitude: null,
    location_source: null,
    is_active: true,
    ...entry,
    location_confirmed_at: location_confirmed ? state.clock.instant() : null,
  };
}

/** With the changes that await their review. */
export function manageableAcademy(state: State, academy: AcademyRecord): ManageableAcademy {
  const { pending_profile_revision: revision } = academy;
  // The revision is spread last and wins: with the name A in the record and B in the revision, the
  // owner sees B while players still see A. Without a revision, spreading null adds nothing.
  const { branches, ...current } = { ...academy, ...revision };
  const ownership = state.staff.find(
    ({ academy_id, staff_role }) => academy_id === academy.id && staff_role === 'academy_owner',
  );
  const owner = state.logins.find(({ id }) => id === ownership?.user_id);
  return {
    id: academy.id,
    name: current.name,
    description: current.description,
    sport_type: current.sport_type,
    owner: owner ? { full_name: owner.full_name, email: owner.email, phone: owner.phone } : null,
    branch_count: branches.length,
    branches,
    license_registration_number: current.license_registration_number,
    license_issuing_authority: current.license_issuing_authority,
    license_document_name: current.license_document_name,
    license_document_url: current.license_document_url,
    background_image_url: current.background_image_url,
    onboarding_status: current.onboarding_status,
    approved_at: current.approved_at,
    updated_at: current.updated_at,
    kyc_notes: current.kyc_notes,
    pending_profile_revision: revision,
  };
}

/** What players see of an approved academy stays as it is until somebody has reviewed the change. */
function change(state: State, academy: AcademyRecord, changes: Partial<AcademyRecord>) {
  academy.updated_at = state.clock.instant();
  // An existing revision is kept and added to, so a new name and a document uploaded later are
  // reviewed together.
  if (academy.onboarding_status === 'approved') academy.pending_profile_revision ??= {};
  // Without a revision the changes go straight into the record, as with a draft.
  overwrite(state, academy.pending_profile_revision ?? academy, changes);
  return manageableAcademy(state, academy);
}

/**
 * Compares before it assigns, since afterwards the old address would be lost and its file left
 * behind. A field that the changes don't mention keeps its file, and so does one with the same
 * address; a null removes it.
 */
function overwrite(state: State, profile: Partial<AcademyRecord>, changes: Partial<AcademyRecord>) {
  for (const file of ['background_image_url', 'license_document_url'] as const) {
    if (file in changes && changes[file] !== profile[file]) discardFile(state, profile[file]);
  }
  Object.assign(profile, changes);
}

/**
 * Returns null for a first application, which is how approval and rejection tell it from a changed
 * profile. A suspended academy without a revision is refused here too, so approving it again
 * doesn't work this way.
 */
function revisionToReview({ name, onboarding_status, pending_profile_revision }: AcademyRecord) {
  if (onboarding_status !== 'pending_review' && !pending_profile_revision) {
    throw new Refusal(409, `${name} has handed in nothing to review.`);
  }
  return pending_profile_revision;
}

/** An application opens the academy, and a change of its profile shows. */
export function approveAcademy(state: State, academy: AcademyRecord) {
  const revision = revisionToReview(academy);
  const now = state.clock.instant();
  // The fixed fields follow the revision so that they hold in any case. An earlier approval date
  // stays, so approving a later change doesn't make the academy look new. If the record shows
  // picture X and the revision holds Y, this is where X is discarded.
  overwrite(state, academy, {
    ...revision,
    onboarding_status: 'approved',
    approved_at: academy.approved_at ?? now,
    updated_at: now,
    kyc_notes: null,
    pending_profile_revision: null,
  });
  tellStaff(state, academy.id, ['academy_owner'], {
    notification_type: 'academy_review_update',
    title: revision ? 'Your changes are live' : `${academy.name} is approved`,
    body: revision ? 'Players see the new profile from now on.' : 'Players can find you from now on. Welcome!',
    action_url: '/(coach)/home',
  });
}

/** An application can be mended and handed in again; a change of an approved profile is dropped. */
export function rejectAcademy(state: State, academy: AcademyRecord, note: string) {
  // Read before the record is cleared below, because the message still needs to know which kind of
  // review it was. With a revision the academy stays approved, and only the proposal goes.
  const revision = revisionToReview(academy);
  // Its files go with it.
  if (revision) overwrite(state, revision, academy);
  else academy.onboarding_status = 'rejected';
  Object.assign(academy, { pending_profile_revision: null, kyc_notes: note, updated_at: state.clock.instant() });
  tellStaff(state, academy.id, ['academy_owner'], {
    notification_type: 'academy_review_update',
    title: revision ? 'Your changes were not accepted' : `${academy.name} was not approved`,
    body: note,
    action_url: revision ? '/(coach)/home' : '/academy-under-review',
  });
}

/** An academy that was never approved has nobody but its owner, who leaves. */
export function abandonApplication(state: State, academy: AcademyRecord) {
  // The nulls make overwrite discard both files. The name of the document goes as well, since it
  // would point to nothing.
  overwrite(state, academy, { background_image_url: null, license_document_name: null, license_document_url: null });
  academy.onboarding_status = 'draft';
}

/** The owner can go on with it later. */
export function withdrawApplication(state: State, academy: AcademyRecord) {
  // Unlike abandoning, this keeps the files and the count of submissions, so the owner can hand
  // the same application in again.
  if (academy.onboarding_status !== 'pending_review') throw new Refusal(409, 'This application is not under review.');
  Object.assign(academy, { onboarding_status: 'draft', updated_at: state.clock.instant() });
}

/**
 * Players stop finding the academy, as approvedAcademy answers 404 for any status but 'approved'.
 * A pending revision is left as it is.
 */
export function suspendAcademy(state: State, academy: AcademyRecord, note: string) {
  Object.assign(academy, { onboarding_status: 'suspended', kyc_notes: note, updated_at: state.clock.instant() });
  tellStaff(state, academy.id, ['academy_owner'], {
    notification_type: 'academy_review_update',
    title: `${academy.name} is suspended`,
    body: note,
    action_url: '/academy-under-review',
  });
}

export function updateAcademy(
  state: State,
  academy: AcademyRecord,
  { primary_branch, submit_for_review, owner_declaration_accepted: _declared, ...details }: AcademyChanges,
) {
  const { background_image_url: background } = details;
  // A picture may be the one the owner sees at present, pending or not, or an upload of this
  // academy. Without a picture there is nothing to check, so removing it passes. The check comes
  // before the first change, so a refusal leaves the academy as it was.
  if (
    background &&
    background !== manageableAcademy(state, academy).background_image_url &&
    !isUploadOf(state, academy.id, background)
  ) {
    throw new Refusal(422, 'This picture is no longer there. Upload it again, or remove it.');
  }
  // Starts from the pending branches if there are some, or a second edit would undo the first.
  const [main, ...others] = academy.pending_profile_revision?.branches ?? academy.branches;
  // An approved academy keeps its status, as its changes wait in a revision, and a suspended one
  // can't lift its suspension by handing something in. For the others the version counts the
  // submissions: a draft goes from 0 to 1, and to 2 if it is rejected and sent again.
  if (submit_for_review && !['approved', 'suspended'].includes(academy.onboarding_status)) {
    academy.onboarding_status = 'pending_review';
    academy.review_submission_version += 1;
  }
  // It lacks its place by now, and nobody can review that.
  if (!submit_for_review && academy.onboarding_status === 'pending_review') academy.onboarding_status = 'draft';
  // The branches are mentioned only if the main one was sent. It keeps its id and its first place,
  // and the others follow unchanged.
  return change(state, academy, {
    ...details,
    ...(primary_branch && { branches: [branchOf(state, primary_branch, main), ...others] }),
  });
}

/** It belongs to the academy once it is saved with the rest. */
export const keepBackgroundImage = (state: State, academy: AcademyRecord, image: ImageUpload) => ({
  ...manageableAcademy(state, academy),
  background_image_url: keepFile(state, { ...image, academy_id: academy.id }),
});

/** Only those who may change the profile get to see the document. */
export function changeLicenseDocument(state: State, academy: AcademyRecord, document: DocumentUpload) {
  // Looks up the reader's rights when it is called, not when the document is uploaded.
  const mayRead = (reader: Login) => memberWith(state, reader, academy, ['edit_academy_profile']) !== undefined;
  change(state, academy, {
    license_document_name: document.file_name,
    license_document_url: keepFile(state, document, mayRead),
  });
}

/**
 * Where an address may be. In every town there is a "Station Road" in five places, and "Nowhere" in none; the lookup of
 * a "Broken Bridge" fails.
 */
export function locate(state: State, { address_line_1, city, ...address }: AddressToLocate): LocationCandidate[] {
  if (/broken bridge/i.test(address_line_1)) throw new Refusal(503, 'Addresses cannot be looked up at the moment.');
  // "Nowhere" is tested first, so "Nowhere, Station Road" finds nothing.
  const count = /nowhere/i.test(address_line_1) ? 0 : /station road/i.test(address_line_1) ? 5 : 1;
  // Uses the first branch in the same town, whatever the case of its letters, as the starting
  // point. Each further candidate lies 0.01 degrees on in both directions, so the five of a
  // Station Road span 0.04. A branch without coordinates falls back to the same fixed point as an
  // unknown town.
  const known = state.academies
    .flatMap(({ branches }) => branches)
    .find((branch) => branch.city.toLowerCase() === city.toLowerCase());
  return Array.from({ length: count }, (_, index) => ({
    display_name: [address_line_1, count > 1 && `Ward ${index + 1}`, city, address.state, address.postal_code, 'India']
      .filter(Boolean)
      .join(', '),
    latitude: (known?.latitude ?? 21.15) + index / 100,
    longitude: (known?.longitude ?? 79.09) + index / 100,
  }));
}
