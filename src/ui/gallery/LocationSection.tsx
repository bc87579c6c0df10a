/*
 * Lets a tester put the simulated phone into a state and see which access status the app derives
 * from it. `PhoneStates` writes the chosen state into the shared `phone` object and then calls
 * `look`, which stores the status that picks the card. The two buttons below act on that status
 * and are disabled once it is "ready".
 */
import { useEffect, useState } from 'react';

import { type DeviceAccessStatus } from '@/core/device/deviceAccess';
import { ensureForegroundLocationAccess, openLocationSettings } from '@/core/device/locationAccess';
import { phone, type SimulatedPhone } from '@/platform/simulatedPhone';
import { Button } from '@/ui/button/Button';
import { StateCard } from '@/ui/loading/StateCard';
import { type IconName } from '@/ui/text/Icon';

import { PhoneStates } from './PhoneStates';
import { Sample } from './Sample';
import { type SectionProps } from './sections';

/**
 * Each state sets both fields. The states are merged into the phone, so a field left out would
 * keep its value from the state chosen before.
 */
const phoneStates: Record<string, Partial<SimulatedPhone>> = {
  'Not asked yet': { locationPermission: 'granted on request', locationServices: 'on' },
  Refused: { locationPermission: 'refused on request', locationServices: 'on' },
  'Refused for good': { locationPermission: 'refused', locationServices: 'on' },
  'Switched off': { locationPermission: 'granted', locationServices: 'on after request' },
  'Switched off, and stays so': { locationPermission: 'granted', locationServices: 'off' },
};

/**
 * The `Record` type makes the compiler demand a card for every status, so a new status can't go
 * without one.
 */
const answers: Record<DeviceAccessStatus, { icon: IconName; title: string; body: string }> = {
  ready: { icon: 'crosshairs-gps', title: 'Ready', body: 'The app may know where the phone is.' },
  'permission-request': {
    icon: 'map-marker-question-outline',
    title: 'Permission is missing',
    body: 'The phone can ask its user for it.',
  },
  'permission-settings': {
    icon: 'map-marker-off-outline',
    title: 'Permission is refused',
    body: 'Only the settings can give it now.',
  },
  'services-disabled': { icon: 'crosshairs-off', title: 'Location is off', body: 'No app knows where the phone is.' },
};

export function LocationSection({ alert }: SectionProps) {
  const [access, setAccess] = useState<DeviceAccessStatus>('permission-request');

  // Asks for nothing unless told to. `PhoneStates` calls it without an argument, so choosing a
  // state only looks, while the button passes true to request both the permission and the
  // services.
  const look = async (mayAsk = false) =>
    setAccess(await ensureForegroundLocationAccess({ requestPermission: mayAsk, requestServices: mayAsk }));
  const openSettings = async () => {
    // Wait for this before reading `openedLinks`, or its last entry could be one from an earlier
    // press.
    await openLocationSettings(access);
    alert.show(`Opened: ${phone.openedLinks.at(-1)}`);
  };
  // `void` keeps the promise from being returned, since React takes what an effect returns for its
  // cleanup function.
  useEffect(() => void ensureForegroundLocationAccess().then(setAccess), []);

  return (
    <>
      <Sample name="The phone">
        <PhoneStates states={phoneStates} onChoose={look} />
      </Sample>
      <Sample name="What the app makes of it">
        <StateCard {...answers[access]} />
        <Button tone="ghost" disabled={access === 'ready'} onPress={() => look(true)}>
          Ask for what is missing
        </Button>
        <Button tone="ghost" disabled={access === 'ready'} onPress={openSettings}>
          Open the settings
        </Button>
      </Sample>
    </>
  );
}
