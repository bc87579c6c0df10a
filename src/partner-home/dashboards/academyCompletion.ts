import { type Branch, type ManageableAcademy } from '@/core/api/records/academy';
import { parseAcademyDescription } from '@/core/domain/academyDescription';
import { positionOf } from '@/core/domain/positionOf';

const isFilled = (...texts: (string | null | undefined)[]) => texts.every((text) => text?.trim());

/** Older academies only name their document in the description. */
export const hasAcademyLicenseDocument = ({
  license_document_url,
  license_document_name,
  description,
}: ManageableAcademy) =>
  isFilled(license_document_url) ||
  isFilled(license_document_name) ||
  isFilled(parseAcademyDescription(description, '').licenseDocumentName);

const isLocated = (branch: Branch) =>
  isFilled(branch.name, branch.address_line_1, branch.city, branch.state, branch.postal_code) &&
  positionOf(branch) !== undefined;

type Item = {
  label: string;
  weight: number;
  /** Where the academy's editor asks for it. */
  step: number;
  isDone: (academy: ManageableAcademy) => boolean;
};

/** The weights add up to 100. */
const items: Item[] = [
  {
    label: 'Academy description',
    weight: 25,
    step: 1,
    isDone: ({ name, description }) => isFilled(name, description),
  },
  { label: 'Sports offered', weight: 15, step: 2, isDone: ({ sport_type }) => isFilled(sport_type) },
  {
    label: 'Confirmed branch location',
    weight: 25,
    step: 3,
    isDone: ({ branches }) => {
      const branch = branches.find(({ is_active }) => is_active) ?? branches[0];
      return branch !== undefined && isLocated(branch);
    },
  },
  {
    label: 'License details and document',
    weight: 25,
    step: 4,
    isDone: (academy) => isFilled(academy.license_registration_number) && hasAcademyLicenseDocument(academy),
  },
  {
    label: 'Background image',
    weight: 10,
    step: 1,
    isDone: ({ background_image_url }) => isFilled(background_image_url),
  },
];

/** How much of its public profile an academy has filled in, and the editor's step for the first gap. */
export function getAcademyProfileCompletion(academy: ManageableAcademy) {
  const gaps = items.filter(({ isDone }) => !isDone(academy));
  return {
    percent: 100 - gaps.reduce((sum, { weight }) => sum + weight, 0),
    missing: gaps.map(({ label }) => label),
    nextStep: (gaps[0] ?? items[0]!).step,
  };
}

/** "3 items remain: Sports offered and Background image, and more." */
export function describeGaps(missing: string[]) {
  const [first, second] = missing;
  if (!second) return `Still needed: ${first}.`;
  return `${missing.length} items remain: ${first} and ${second}${missing.length > 2 ? ', and more' : ''}.`;
}
