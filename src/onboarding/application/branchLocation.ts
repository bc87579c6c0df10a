/*
 * Holds the rules for the main branch and its place on the map. Values enter the form from a
 * stored branch through `branchLocationOf` or from the phone through `locationOfDevice`, and leave
 * it through `toBranchEntry`. A place has to be confirmed separately from being found, and
 * coordinates are sent only once that has happened. `unlocated` is the common starting point
 * whenever an earlier place no longer applies.
 */
import { type Branch, type BranchEntry, type LocationCandidate, type LocationSource } from '@/core/api/records/academy';
import { formatVenueAddress } from '@/core/domain/batchTexts';
import { positionOf } from '@/core/domain/positionOf';
import { joinTexts } from '@/core/format';
import { type Address, type Position } from '@/platform/location';

/** The main branch, and where on the map it is: found, chosen, and at last confirmed. */
export type BranchLocation = {
  branchName: string;
  addressLine: string;
  city: string;
  stateValue: string;
  postalCode: string;
  candidates: LocationCandidate[];
  chosenLocation: LocationCandidate | undefined;
  locationSource: LocationSource | undefined;
  locationConfirmed: boolean;
  /** The location has been looked for. */
  hasLookedUp: boolean;
};

/**
 * Spread before other changes, it resets the place and leaves the typed address alone. `satisfies`
 * checks the fields without widening their types.
 */
export const unlocated = {
  candidates: [],
  chosenLocation: undefined,
  locationSource: undefined,
  locationConfirmed: false,
  hasLookedUp: false,
} satisfies Partial<BranchLocation>;

export const emptyBranch: BranchLocation = {
  branchName: '',
  addressLine: '',
  city: '',
  stateValue: '',
  postalCode: '',
  ...unlocated,
};

/**
 * The anchors make it the whole text: 411045 passes, while 4110456 and `411 045` don't.
 */
const isPostalCode = (text: string) => /^\d{6}$/.test(text);

/** As it is typed. */
export const formatPostalCode = (text: string) => text.replaceAll(/\D/g, '').slice(0, 6);

/**
 * Gives the complaint to show, or undefined when all is well. Blank fields are reported before a
 * malformed postal code.
 */
export function validateLocationFields({ branchName, addressLine, city, stateValue, postalCode }: BranchLocation) {
  if (![branchName, addressLine, city, stateValue, postalCode].every((text) => text.trim())) {
    return 'Enter branch name, address, city, state, and postal code.';
  }
  return isPostalCode(postalCode.trim()) ? undefined : 'Enter a valid 6-digit Indian postal code.';
}

/**
 * Number 14, street `Sus Road` and district `Baner` give `14 Sus Road, Baner`. The name of the
 * place stands in only where there is no street.
 */
const formatDeviceAddressLine = (address?: Address) =>
  joinTexts([joinTexts([address?.streetNumber, address?.street || address?.name], ' '), address?.district]);

const formatBranchAddress = (branch: Branch) => `${formatVenueAddress(branch)}, India`;

/** Where the phone is, with what is known of its address; what the owner has typed fills the gaps. */
export function locationOfDevice(position: Position, address: Address | undefined, typed: BranchLocation) {
  // `||` lets an empty text from the phone fall through to the next source, as null does.
  const addressLine = formatDeviceAddressLine(address) || typed.addressLine.trim();
  const city = address?.city || address?.district || address?.subregion || typed.city.trim();
  const stateValue = address?.region || typed.stateValue.trim();
  // Digits are extracted from either source, so a typed `411 045` counts as complete.
  const postalCode = formatPostalCode(address?.postalCode || typed.postalCode);
  // The changes are returned even when incomplete, so the owner sees what was found and adds the
  // rest. Spreading `unlocated` first takes away an earlier confirmation.
  return {
    isComplete: Boolean(addressLine && city && stateValue) && isPostalCode(postalCode),
    changes: {
      ...unlocated,
      addressLine,
      city,
      stateValue,
      postalCode,
      chosenLocation: {
        ...position,
        display_name: joinTexts([addressLine, city, stateValue, postalCode, 'India']),
      },
      locationSource: 'device_gps',
      hasLookedUp: true,
    } satisfies Partial<BranchLocation>,
  };
}

/** The main branch of an academy as it is stored. */
export function branchLocationOf(branch: Branch | undefined, isApproved: boolean): BranchLocation {
  // No branch gives the shared `emptyBranch` object, so callers must copy it and not write to it.
  if (!branch) return emptyBranch;
  const position = positionOf(branch);
  // The approval of the academy stands in for a missing confirmation date, but neither counts
  // without a position.
  return {
    branchName: branch.name,
    addressLine: branch.address_line_1,
    city: branch.city,
    stateValue: branch.state ?? '',
    postalCode: branch.postal_code ?? '',
    candidates: [],
    chosenLocation: position && { display_name: formatBranchAddress(branch), ...position },
    locationSource: branch.location_source ?? undefined,
    locationConfirmed: position !== undefined && (branch.location_confirmed_at != null || isApproved),
    hasLookedUp: position !== undefined,
  };
}

export function toBranchEntry(form: BranchLocation): BranchEntry {
  // The default replaces only undefined, which is why a stored null source is converted when it is
  // read.
  const { chosenLocation: location, locationConfirmed, locationSource = 'nominatim' } = form;
  const [state, postal_code] = [form.stateValue.trim(), form.postalCode.trim()];
  // Coordinates and their source go along only with a confirmed location; otherwise the entry says
  // no more than that it is unconfirmed. A blank state or postal code is left out.
  return {
    name: form.branchName.trim(),
    address_line_1: form.addressLine.trim(),
    city: form.city.trim(),
    ...(state && { state }),
    ...(postal_code && { postal_code }),
    ...(location && locationConfirmed
      ? {
          location_confirmed: true,
          latitude: location.latitude,
          longitude: location.longitude,
          location_source: locationSource,
        }
      : { location_confirmed: false }),
  };
}
