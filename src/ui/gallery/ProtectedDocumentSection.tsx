/*
 * Opens a bundled picture as if it were a protected document, on a simulated phone that has an app
 * for it or not. The outcome is shown as an alert: the name of the opened file, or the message of
 * the failure.
 */
import { Asset } from 'expo-asset';

import { openProtectedMedia } from '@/core/device/protectedMedia';
import { phone, type SimulatedPhone } from '@/platform/simulatedPhone';
import { Button } from '@/ui/button/Button';

import { PhoneStates } from './PhoneStates';
import { Sample } from './Sample';
import { type SectionProps } from './sections';

const phoneStates: Record<string, Partial<SimulatedPhone>> = {
  'Another app can open it': { hasDocumentViewer: true },
  'No app can': { hasDocumentViewer: false },
};

/**
 * Worked out on import, together with the full address below, which needs the browser's `location`
 * by then.
 */
const picture = Asset.fromModule(require('../../../assets/images/welcome-hero-tennis.webp')).uri;
/** Complete, or it would be looked for at the backend. */
const certificate = new URL(picture, location.origin).href;

export function ProtectedDocumentSection({ alert }: SectionProps) {
  const open = async () => {
    try {
      await openProtectedMedia(certificate, 'token', 'coach-certificate');
      // Shows just the part after the last slash of the newest opened document, not its whole
      // path.
      alert.show(`Opened: ${phone.openedDocuments.at(-1)?.split('/').at(-1)}`);
    } catch (failure) {
      alert.showError((failure as Error).message);
    }
  };
  return (
    <Sample name="Downloaded with the user's right to it, opened in another app">
      <PhoneStates states={phoneStates} />
      <Button tone="ghost" onPress={open}>
        Open the certificate
      </Button>
    </Sample>
  );
}
