/*
 * Lets a coach pick, replace and view the picture of a certificate. A picked image lives in the
 * form's field, so the form that owns the field decides when it is uploaded. Until one is picked,
 * name, preview and viewing fall back to the stored document. Failures to pick or to open the
 * stored one go to `complain`.
 */
import { StyleSheet, View } from 'react-native';

import { DocumentRow } from '@/coach-profile/shared/DocumentRow';
import { openCertificateDocument } from '@/coach-profile/shared/openCertificateDocument';
import { phoneErrorText } from '@/core/api/errorText';
import { type CoachCertificate } from '@/core/api/records/coachProfile';
import { useAction } from '@/core/data/useAction';
import { type Field, useField } from '@/core/data/useFields';
import { pickImageForUpload } from '@/core/device/imagePicker';
import { type PickedImageUpload } from '@/core/device/pickedImage';
import { openDocument, shareableAddress } from '@/platform/documentViewer';
import { Button } from '@/ui/button/Button';
import { FieldLabel } from '@/ui/form/FieldLabel';
import { spacing } from '@/ui/theme/theme';

type CertificateDocumentProps = {
  field: Field<PickedImageUpload | undefined>;
  /** None while it is new. */
  certificate?: CoachCertificate;
  accessToken: string;
  /**
   * Shows the reason to the user; both actions below report through it.
   */
  complain: (reason: string) => void;
};

/** A picture of the certificate: the one that was picked, else the stored one. */
export function CertificateDocument({ field, certificate, accessToken, complain }: CertificateDocumentProps) {
  const [picked, take] = useField(field);
  const name = picked?.fileName ?? certificate?.document_name;

  const choice = useAction(() => pickImageForUpload({ aspect: [4, 3], quality: 0.84 }), {
    explain: phoneErrorText,
    failure: 'Unable to select certificate document.',
    onFailure: complain,
    // A choice that ends without an image leaves the field, and so an earlier pick, as it was.
    onDone: (image) => image && take(image),
  });
  const view = useAction(
    async () => {
      // A phone without an app for pictures has shown it already, in the row.
      if (picked) await openPicked(picked).catch(() => undefined);
      else if (certificate?.document_url) await openCertificateDocument(certificate, accessToken);
    },
    { explain: phoneErrorText, failure: 'Could not open document.', onFailure: complain },
  );

  // The document is marked as required only for a new certificate. Without a name there is no row
  // to press, and the button offers an upload instead of a replacement.
  return (
    <View style={styles.field}>
      <FieldLabel required={!certificate}>Certificate document</FieldLabel>
      {name && <DocumentRow name={name} url={picked?.uri ?? certificate?.document_url} icon="eye" onPress={view.run} />}
      <Button
        tone="ghost"
        icon="tray-arrow-up"
        loading={choice.isRunning}
        loadingLabel="Selecting..."
        onPress={choice.run}
      >
        {name ? 'Replace Document' : 'Upload Document'}
      </Button>
    </View>
  );
}

/**
 * The picked file's address is first turned into one that can be handed to the document viewer.
 */
const openPicked = async ({ uri }: PickedImageUpload) => openDocument(await shareableAddress(uri));

const styles = StyleSheet.create({ field: { gap: spacing.sm } });
