/*
 * Defines the values of the academy form and converts them in both directions. `academyFormOf`
 * reads a stored academy into the form; `toNewAcademy` and `toAcademyChanges` turn the form into
 * requests, sharing `applicationOf` and `descriptionOf`. Texts are kept as typed and trimmed only
 * on the way out. `createAcademyMerge` reconciles an open form with newer stored values, and the
 * snapshot gives a form that two states can be compared by.
 */
import {
  type AcademyApplication,
  type AcademyChanges,
  type ManageableAcademy,
  type NewAcademy,
  type SportId,
} from '@/core/api/records/academy';
import { type DocumentUpload } from '@/core/api/records/upload';
import { createListMerge, createMerge } from '@/core/data/mergeDetails';
import { buildAcademyDescription, parseAcademyDescription } from '@/core/domain/academyDescription';
import { sports } from '@/core/domain/sports';

import { type BranchLocation, branchLocationOf, emptyBranch, toBranchEntry } from './branchLocation';

export type Owner = { fullName: string; email: string; phone: string };

/**
 * One flat object for all steps. The branch fields lie beside the others here, and `placeOf`
 * gathers them when they must be treated as one.
 */
export type AcademyForm = Owner &
  BranchLocation & {
    password: string;
    confirmation: string;
    hasConsented: boolean;
    academyName: string;
    academyDescription: string;
    /** In the order of selection; the first is the primary one. */
    selectedSportIds: SportId[];
    licenseNumber: string;
    licenseAuthority: string;
    licenseDocumentName: string;
    /** Picked, and not uploaded yet. */
    licenseDocument: DocumentUpload | undefined;
    hasAcceptedDeclaration: boolean;
    /** Empty where there is none. */
    backgroundImageUrl: string;
  };

/**
 * Also serves as the `stored` side for an academy that doesn't exist yet, and supplies the fields
 * that a stored academy has no value for, such as the passwords.
 */
export const emptyForm: AcademyForm = {
  ...emptyBranch,
  fullName: '',
  email: '',
  phone: '',
  password: '',
  confirmation: '',
  hasConsented: false,
  academyName: '',
  academyDescription: '',
  selectedSportIds: [],
  licenseNumber: '',
  licenseAuthority: '',
  licenseDocumentName: '',
  licenseDocument: undefined,
  hasAcceptedDeclaration: false,
  backgroundImageUrl: '',
};

/**
 * An id that isn't in `sports` yields an empty list, which `flatMap` drops, so the order of the
 * rest is kept.
 */
export const sportNamesOf = ({ selectedSportIds }: AcademyForm) =>
  selectedSportIds.flatMap((id) => sports.find((sport) => sport.id === id)?.name ?? []);

/** It names a document that has arrived: one that is still to be uploaded may never do so. */
const descriptionOf = (form: AcademyForm, stored: AcademyForm) =>
  buildAcademyDescription(
    {
      ...form,
      description: form.academyDescription,
      licenseDocumentName: (form.licenseDocument ? stored : form).licenseDocumentName,
    },
    sportNamesOf(form),
  );

/**
 * The part that creating and changing have in common. Sports are sent as one text in order of
 * selection, such as `football, tennis`, so the primary one stays first. A blank license number is
 * sent as an empty text.
 */
const applicationOf = (form: AcademyForm): AcademyApplication => ({
  name: form.academyName.trim(),
  sport_type: form.selectedSportIds.join(', '),
  license_registration_number: form.licenseNumber.trim(),
  owner_declaration_accepted: form.hasAcceptedDeclaration,
  // Nobody can review an academy that can't be found.
  submit_for_review: form.locationConfirmed,
});

/**
 * Blank optional texts are left out, because spreading an empty string adds no key.
 * `toAcademyChanges` sends null for them instead, since there an old value may have to be cleared.
 */
export function toNewAcademy(form: AcademyForm): NewAcademy {
  // With `emptyForm` as the stored side, a document that is only picked is not named.
  const description = descriptionOf(form, emptyForm);
  const license_issuing_authority = form.licenseAuthority.trim();
  return {
    ...applicationOf(form),
    ...(description && { description }),
    ...(license_issuing_authority && { license_issuing_authority }),
    branches: [toBranchEntry(form)],
  };
}

/** All that the form holds, for an academy that is stored with these values. */
export function toAcademyChanges(form: AcademyForm, stored: AcademyForm): AcademyChanges {
  // Compared with the stored value below: the same text sends no key, another text sends itself,
  // and an emptied one sends null.
  const background = form.backgroundImageUrl.trim();
  // Without a name, an address line and a city the branch is left out of the request, while the
  // other changes are still sent.
  const hasBranch = [form.branchName, form.addressLine, form.city].every((text) => text.trim());
  return {
    ...applicationOf(form),
    description: descriptionOf(form, stored) ?? null,
    license_issuing_authority: form.licenseAuthority.trim() || null,
    ...(hasBranch && { primary_branch: toBranchEntry(form) }),
    ...(background !== stored.backgroundImageUrl.trim() && { background_image_url: background || null }),
  };
}

/**
 * Columns of their own win over what is parsed from the description. `??` falls back only on null
 * or undefined, so a stored empty text stays empty. The spreads come first so that the fields
 * after them replace the blanks.
 */
export function academyFormOf(academy: ManageableAcademy): AcademyForm {
  const { owner } = academy;
  const parsed = parseAcademyDescription(academy.description, academy.sport_type);
  return {
    ...emptyForm,
    ...branchLocationOf(academy.branches[0], academy.onboarding_status === 'approved'),
    ...ownerOf(owner),
    academyName: academy.name ?? '',
    academyDescription: parsed.description,
    selectedSportIds: parsed.sportIds,
    licenseNumber: academy.license_registration_number ?? parsed.licenseNumber,
    licenseAuthority: academy.license_issuing_authority ?? parsed.licenseAuthority,
    licenseDocumentName: academy.license_document_name ?? parsed.licenseDocumentName,
    hasAcceptedDeclaration: true,
    backgroundImageUrl: academy.background_image_url ?? '',
  };
}

/**
 * Takes its keys from `emptyBranch`, so a field added there joins the group without a change here.
 * The cast is needed because `Object.fromEntries` loses the key types.
 */
const placeOf = (form: AcademyForm) =>
  Object.fromEntries(
    (Object.keys(emptyBranch) as (keyof BranchLocation)[]).map((key) => [key, form[key]]),
  ) as BranchLocation;

/**
 * Keeps what others have changed meanwhile, and each sport that somebody has added. An address and its place on the map
 * belong to one of them.
 */
export function createAcademyMerge() {
  const merge = createMerge<AcademyForm & { place: BranchLocation }>();
  const mergeSports = createListMerge<SportId>();
  // Adds the branch a second time as a single value under `place`, so the merge decides on it as a
  // whole.
  const grouped = (form: AcademyForm) => ({ ...form, place: placeOf(form) });
  return (newest: AcademyForm, shown: AcademyForm, entered: AcademyForm): AcademyForm => {
    // `details` still contains the branch fields merged one by one, which could mix two addresses.
    // Spreading `place` after them puts the undivided one on top.
    const { place, ...details } = merge(grouped(newest), grouped(shown), grouped(entered));
    const sportIds = mergeSports(newest.selectedSportIds, shown.selectedSportIds, entered.selectedSportIds);
    // A merge that leaves no sport at all falls back to the entered selection.
    return { ...details, ...place, selectedSportIds: sportIds.length > 0 ? sportIds : entered.selectedSportIds };
  };
}

/**
 * Nulls and a missing account become empty texts, so inputs always receive a string.
 */
export const ownerOf = (account: ManageableAcademy['owner'] | undefined): Owner => ({
  fullName: account?.full_name ?? '',
  email: account?.email ?? '',
  phone: account?.phone ?? '',
});

/** All that a save would send, apart from how it is typed. */
export const buildPartnerApplicationSnapshot = (form: AcademyForm) => ({
  academyName: form.academyName.trim(),
  academyDescription: form.academyDescription.trim(),
  selectedSportIds: form.selectedSportIds,
  branchName: form.branchName.trim(),
  addressLine: form.addressLine.trim(),
  city: form.city.trim(),
  stateValue: form.stateValue.trim(),
  postalCode: form.postalCode.trim(),
  latitude: form.chosenLocation?.latitude ?? null,
  longitude: form.chosenLocation?.longitude ?? null,
  locationSource: form.locationSource ?? null,
  locationConfirmed: form.locationConfirmed,
  licenseNumber: form.licenseNumber.trim(),
  licenseAuthority: form.licenseAuthority.trim(),
  licenseDocumentName: form.licenseDocumentName.trim(),
  licenseDocument: form.licenseDocument,
  backgroundImageUrl: form.backgroundImageUrl.trim(),
  hasAcceptedDeclaration: form.hasAcceptedDeclaration,
});
