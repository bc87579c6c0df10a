import {
  type AcademyApplication,
  type AcademyChanges,
  type ManageableAcademy,
  type NewAcademy,
  type SportId,
} from '@/core/api/records/academy';
import { type DocumentUpload } from '@/core/api/records/upload';
import { buildAcademyDescription, parseAcademyDescription } from '@/core/domain/academyDescription';
import { sports } from '@/core/domain/sports';
import { partnerLoginComplaint } from '@/onboarding/registration/partnerLoginComplaint';

import {
  type BranchLocation,
  branchLocationOf,
  emptyBranch,
  toBranchEntry,
  validateLocationFields,
} from './branchLocation';

export type Owner = { fullName: string; email: string; phone: string };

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
    licenseDocument?: DocumentUpload;
    hasAcceptedDeclaration: boolean;
    /** Empty where there is none. */
    backgroundImageUrl: string;
  };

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
  hasAcceptedDeclaration: false,
  backgroundImageUrl: '',
};

/** A login is created, is there already, or has applied before and looks at the academy again. */
export type ApplicationMode = 'new login' | 'existing owner' | 'edit';

export const NO_SPORT = 'Select at least one sport for your academy.';

/** The first complaint about each step's fields. The owner's are locked where there is a login. */
const complaints: ((form: AcademyForm, mode: ApplicationMode) => string | undefined)[] = [
  (form, mode) => (mode === 'new login' ? partnerLoginComplaint('academy_owner', form) : undefined),
  ({ academyName }) => (academyName.trim() ? undefined : 'Enter your academy name.'),
  ({ selectedSportIds }) => (selectedSportIds.length > 0 ? undefined : NO_SPORT),
  validateLocationFields,
  ({ licenseNumber, licenseDocumentName, hasAcceptedDeclaration }) => {
    if (!licenseNumber.trim()) return 'Enter your academy license or registration number.';
    if (!licenseDocumentName) return 'Upload a photo or scan of your academy license document.';
    return hasAcceptedDeclaration ? undefined : 'Confirm that you are authorized to register this academy.';
  },
];

export const stepComplaint = (step: number, form: AcademyForm, mode: ApplicationMode) => complaints[step]?.(form, mode);

/** The first step that isn't right; none when all are. */
export const firstOpenStep = (form: AcademyForm, mode: ApplicationMode) => {
  const step = complaints.findIndex((complaint) => complaint(form, mode));
  return step === -1 ? undefined : step;
};

/** By which a screen that opens the wizard names the first step. */
export const getPartnerStepFromParam = (step = 0) => Math.min(Math.max(Math.trunc(step), 0), complaints.length - 1);

export const selectedSports = ({ selectedSportIds }: AcademyForm) =>
  selectedSportIds.flatMap((id) => sports.find((sport) => sport.id === id) ?? []);

const descriptionOf = (form: AcademyForm) =>
  buildAcademyDescription(
    { ...form, description: form.academyDescription },
    selectedSports(form).map(({ name }) => name),
  );

const applicationOf = (form: AcademyForm): AcademyApplication => ({
  name: form.academyName.trim(),
  sport_type: form.selectedSportIds.join(', '),
  license_registration_number: form.licenseNumber.trim(),
  owner_declaration_accepted: form.hasAcceptedDeclaration,
  // Nobody can review an academy that can't be found.
  submit_for_review: form.locationConfirmed,
});

export function toNewAcademy(form: AcademyForm): NewAcademy {
  const description = descriptionOf(form);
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
  const background = form.backgroundImageUrl.trim();
  const hasBranch = [form.branchName, form.addressLine, form.city].every((text) => text.trim());
  return {
    ...applicationOf(form),
    description: descriptionOf(form) ?? null,
    license_issuing_authority: form.licenseAuthority.trim() || null,
    ...(hasBranch && { primary_branch: toBranchEntry(form) }),
    ...(background !== stored.backgroundImageUrl.trim() && { background_image_url: background || null }),
  };
}

export function academyFormOf(academy: ManageableAcademy): AcademyForm {
  const { owner } = academy;
  const parsed = parseAcademyDescription(academy.description, academy.sport_type);
  return {
    ...emptyForm,
    ...branchLocationOf(academy.branches[0], academy.onboarding_status === 'approved'),
    ...ownerOf(owner),
    academyName: academy.name,
    academyDescription: parsed.description,
    selectedSportIds: parsed.sportIds,
    licenseNumber: academy.license_registration_number ?? parsed.licenseNumber,
    licenseAuthority: academy.license_issuing_authority ?? parsed.licenseAuthority,
    licenseDocumentName: academy.license_document_name ?? parsed.licenseDocumentName,
    hasAcceptedDeclaration: true,
    backgroundImageUrl: academy.background_image_url ?? '',
  };
}

export const ownerOf = (account: ManageableAcademy['owner'] | undefined): Owner => ({
  fullName: account?.full_name ?? '',
  email: account?.email ?? '',
  phone: account?.phone ?? '',
});

/** Whether saving would change anything. */
export const arePartnerApplicationSnapshotsEqual = (one: AcademyForm, other: AcademyForm) =>
  JSON.stringify(buildPartnerApplicationSnapshot(one)) === JSON.stringify(buildPartnerApplicationSnapshot(other));

/** All that a save would send, apart from how it is typed. */
const buildPartnerApplicationSnapshot = (form: AcademyForm) => ({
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
  hasPendingLicenseDocument: Boolean(form.licenseDocument),
  backgroundImageUrl: form.backgroundImageUrl.trim(),
  hasAcceptedDeclaration: form.hasAcceptedDeclaration,
});
