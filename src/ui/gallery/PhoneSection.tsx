/*
 * Tries the app's calls for location, permissions and protected documents on the platform that the
 * gallery runs on. The status from the last look stands in the first sample's title and decides
 * whether the settings can be opened. Failures to open the document end up in the alert.
 */
import { useState } from 'react';

import { type DeviceAccessStatus } from '@/core/device/deviceAccess';
import { ensureForegroundLocationAccess, openLocationSettings } from '@/core/device/locationAccess';
import { requestRuntimePermission } from '@/core/device/permissionQueue';
import { openProtectedMedia } from '@/core/device/protectedMedia';
import { showAlert } from '@/platform/alertDialog';
import { Button } from '@/ui/Button';

import { Sample } from './Sample';
import { type SectionProps } from './sections';

/**
 * The promise resolves only when OK is pressed, so a question counts as unanswered for as long as
 * its dialog stands. The outer function just binds the title.
 */
const prompt = (name: string) => () =>
  new Promise<void>((answer) =>
    showAlert(name, 'The next question waits for this answer.', [{ text: 'OK', onPress: () => answer() }]),
  );

export function PhoneSection({ alert }: SectionProps) {
  const [access, setAccess] = useState<DeviceAccessStatus>();

  const locate = async (mayAsk: boolean) =>
    setAccess(await ensureForegroundLocationAccess({ requestPermission: mayAsk, requestServices: mayAsk }));
  const askTwice = () => {
    // Both requests start in the same tick, without waiting for each other; which question shows
    // when is left to the permission queue.
    void requestRuntimePermission('camera', prompt('First question'));
    void requestRuntimePermission('location', prompt('Second question'));
  };
  const openDocument = () =>
    openProtectedMedia(`${location.origin}/favicon.ico`, 'token', 'favicon.ico').catch((failure: Error) =>
      alert.showError(failure.message),
    );

  return (
    <>
      <Sample name={`Location: ${access ?? 'not looked at yet'}`}>
        <Button tone="ghost" onPress={() => locate(false)}>
          Look
        </Button>
        <Button tone="ghost" onPress={() => locate(true)}>
          Look, and ask
        </Button>
        <Button tone="ghost" disabled={!access} onPress={() => access && openLocationSettings(access)}>
          Open the settings
        </Button>
      </Sample>
      <Sample name="Permissions and documents">
        <Button tone="ghost" onPress={askTwice}>
          Two questions at once
        </Button>
        <Button tone="ghost" onPress={openDocument}>
          A protected document
        </Button>
      </Sample>
    </>
  );
}
