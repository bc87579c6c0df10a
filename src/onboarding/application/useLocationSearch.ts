/*
 * Finds the branch's place from the typed address or from the phone's position, and writes the
 * outcome to the form. Both ways run through `search`, which shows progress, turns failures into
 * messages and ignores answers that are out of date. The owner then chooses a candidate and
 * confirms it. Any change of the address starts this over, because the place belonged to the
 * former one.
 */
import { useRef, useState } from 'react';

import { academyApi } from '@/core/api/academyApi';
import { errorText, phoneErrorText } from '@/core/api/errorText';
import { type Form } from '@/core/data/useFields';
import { type DeviceAccessStatus } from '@/core/device/deviceAccess';
import { ensureForegroundLocationAccess, openLocationSettings } from '@/core/device/locationAccess';
import { showAlert } from '@/platform/alertDialog';
import { currentPosition, findAddresses } from '@/platform/location';

import { type AcademyForm } from './academyForm';
import { type BranchLocation, locationOfDevice, unlocated, validateLocationFields } from './branchLocation';

/** What keeps the phone from saying where it is, and what the user can do about it. */
const refusals: Record<Exclude<DeviceAccessStatus, 'ready'>, { message: string; alert?: [string, string] }> = {
  'permission-settings': {
    message: 'Location access is off. Allow it in Settings to use your current position.',
    alert: [
      'Allow location access',
      'Location permission was previously denied. Open Settings and allow location access for Kevrando, then return here.',
    ],
  },
  'services-disabled': {
    message: 'Device Location Services are off. Turn them on to use your current position.',
    alert: [
      'Turn on device location',
      'Kevrando has location permission, but Location Services are disabled on this device.',
    ],
  },
  'permission-request': {
    message: 'Location permission is needed to use your current position. You can still enter the address manually.',
  },
};

/**
 * What a search ends with, whether it succeeds or fails: changes for the form, a message, both, or
 * neither.
 */
type Found = { changes?: Partial<BranchLocation>; message?: string };

/** Looks for the branch, by its address or by where the phone is. */
export function useLocationSearch({ values, change }: Form<AcademyForm>, say: (message?: string) => void) {
  const [isFinding, setIsFinding] = useState(false);
  // Number of the latest search. A ref and not state, since an older search must see the current
  // number after its wait, and a change needs no new render.
  const newest = useRef(0);

  /** What is found counts only while the owner has neither changed the address nor settled for a place. */
  const drop = () => {
    // Raising the number makes a running search stale. Its answer returns early and can't reset
    // the flag, so that is done here.
    newest.current += 1;
    setIsFinding(false);
  };

  const search = async (look: () => Promise<Found>, toMessage: (reason: unknown) => Found) => {
    // If search 1 is still waiting when search 2 starts, 1 no longer equals 2 and its answer is
    // dropped, whichever arrives first.
    const own = (newest.current += 1);
    setIsFinding(true);
    say();
    // A failure becomes a `Found` as well, so the steps below are the same for both outcomes and
    // the flag can't stay set.
    const { changes, message } = await look().catch(toMessage);
    if (own !== newest.current) return;
    setIsFinding(false);
    if (changes) change(changes);
    // Without a message this leaves the line empty.
    say(message);
  };

  const lookUp = async (): Promise<Found> => {
    const form = values();
    const found = await academyApi.findBranchLocationCandidates({
      address_line_1: form.addressLine.trim(),
      city: form.city.trim(),
      state: form.stateValue.trim(),
      postal_code: form.postalCode.trim(),
    });
    // At most three candidates are offered. An empty answer still replaces the earlier ones and
    // explains what to do next.
    return {
      changes: { candidates: found.slice(0, 3) },
      message:
        found.length > 0
          ? undefined
          : 'We could not find this address. Check the details, use your current location, or save it as a draft.',
    };
  };

  // Permission and location services come first, as a position can't be read without them. A
  // refusal is an ordinary result with a message, not an error.
  const locate = async (): Promise<Found> => {
    const access = await ensureForegroundLocationAccess({ requestPermission: true, requestServices: true });
    if (access !== 'ready') {
      // `ready` is excluded above, so each remaining status has an entry. The one for a declined
      // request has no alert, only the message.
      const { message, alert } = refusals[access];
      if (alert) {
        showAlert(...alert, [
          { text: 'Not now', style: 'cancel' },
          { text: 'Open Settings', onPress: () => void openLocationSettings(access) },
        ]);
      }
      return { message };
    }
    const position = await currentPosition();
    // The list may be empty; `address` is then undefined and the typed texts fill the gaps.
    const [address] = await findAddresses(position);
    // The form is read after the waits, so it has what the owner typed meanwhile in fields that
    // don't go through `changeAddress`.
    const { changes, isComplete } = locationOfDevice(position, address, values());
    return {
      changes,
      message: isComplete
        ? undefined
        : 'We found your position, but some address details are missing. Complete them, then use current location again.',
    };
  };

  return {
    isFinding,

    /** Another address lies elsewhere. */
    changeAddress: (changes: Partial<BranchLocation>) => {
      // Comes first, so that an answer for the former address can't overwrite the new one.
      drop();
      change({ ...unlocated, ...changes });
      say();
    },

    findAddress: () => {
      // An incomplete address is never looked up; the complaint is shown and the present place
      // stays as it is.
      const complaint = validateLocationFields(values());
      if (complaint) {
        say(complaint);
        return;
      }
      // Those found before stay until the answer, so that nothing jumps.
      change({ ...unlocated, candidates: values().candidates, hasLookedUp: true });
      // A failed lookup clears the candidates of the former search, which were kept on screen
      // until now.
      void search(lookUp, (reason) => ({
        changes: { candidates: [] },
        message: errorText(reason, 'Unable to find this address right now.'),
      }));
    },

    // Needs no complete address, since the position is what fills it in. A failure changes only
    // the message and leaves the form alone.
    useCurrent: () =>
      void search(locate, (reason) => ({
        message: phoneErrorText(reason, 'Unable to get your current location.'),
      })),

    choose: (candidate: BranchLocation['candidates'][number]) => {
      // Settling for a candidate ends a running search, whose answer could otherwise replace the
      // choice.
      drop();
      // Another place needs a confirmation of its own, so an earlier one is withdrawn.
      change({ chosenLocation: candidate, locationSource: 'nominatim', locationConfirmed: false });
      say();
    },

    confirm: () => {
      // The address is checked once more, because it is sent together with the confirmed place.
      // With a complaint neither the form nor a running search is touched; without one `say` gets
      // undefined and clears the message.
      const complaint = validateLocationFields(values());
      if (!complaint) {
        drop();
        change({ locationConfirmed: true });
      }
      say(complaint);
    },
  };
}

export type LocationSearch = ReturnType<typeof useLocationSearch>;
