/*
 * Takes a photo of an identity document from the camera or the library, holds it in local state,
 * and uploads it, as the second step card. One function fills the photo, another sends it through
 * the shared step and passes the new preview to onChange. The preview decides which of three views
 * is shown: cleared, uploaded and waiting, or the form. In the form, the buttons that pick and
 * send stay disabled until both contacts are verified.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { playerAccountClaimApi } from '@/core/api/playerAccountClaimApi';
import { type AccountClaimPreview } from '@/core/api/records/accountClaim';
import { type DocumentUpload } from '@/core/api/records/upload';
import { type ImagePickerSource } from '@/core/device/imagePickerErrors';
import { byteSizeOf } from '@/core/device/pickedImage';
import { pickOrExplain } from '@/core/device/pickPhoto';
import { PRIVACY_NOTICE_VERSION } from '@/core/legal';
import { Button } from '@/ui/button/Button';
import { ButtonRow } from '@/ui/button/ButtonRow';
import { IconButton } from '@/ui/button/IconButton';
import { TextLink } from '@/ui/button/TextLink';
import { Notice } from '@/ui/form/Notice';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { hasVerifiedContacts, isIdentityClear } from './claimRules';
import { evidenceUpload, LARGEST_EVIDENCE, pickEvidence } from './evidence';
import { StepCard } from './StepCard';
import { type ClaimStep } from './useClaimStep';

type EvidenceStepProps = {
  token: string;
  preview: AccountClaimPreview;
  step: ClaimStep;
  alert: ReturnType<typeof useTopAlert>;
  onChange: (preview: AccountClaimPreview) => void;
};

/** Shows the support who the player is, where it has asked for that. */
export function EvidenceStep({ token, preview, step, alert, onChange }: EvidenceStepProps) {
  // The chosen photo that hasn't been sent yet. It lives in memory with this component, so
  // unmounting drops it.
  const [photo, setPhoto] = useState<DocumentUpload>();
  const isReady = hasVerifiedContacts(preview);
  // Comes from the status, not from the upload: with evidence required, under_review gives false
  // and pending_acceptance gives true. It is also true where the preview requires no evidence.
  const isClear = isIdentityClear(preview);

  const choose = async (source: ImagePickerSource) => {
    alert.hide();
    // The callback repeats the choice with the same source, so whoever calls it needn't know
    // whether it was the camera or the library.
    const image = await pickOrExplain(pickEvidence, source, () => void choose(source));
    // Without an image there is nothing to keep, and a photo that was chosen before stays
    // selected.
    if (!image) return;
    // The limit itself is allowed: a size of 8388608 passes, 8388609 is refused. A refused image
    // also leaves an earlier photo selected, since setPhoto isn't reached.
    if (byteSizeOf(image.base64) > LARGEST_EVIDENCE) alert.showError('The identity image must be 8 MB or smaller.');
    else setPhoto(evidenceUpload(image));
  };
  const submit = async () => {
    // Narrows the type for the spread below; the button is disabled without a photo anyway. An
    // undefined answer makes the step show no message.
    if (!photo) return undefined;
    // The notice version that is sent is the same constant that the text of the form names, so the
    // upload refers to the notice that the player was shown. Keep the two on one constant.
    onChange(
      await playerAccountClaimApi.uploadEvidence({ token, ...photo, privacy_notice_version: PRIVACY_NOTICE_VERSION }),
    );
    // Dropped only after the upload went through, so a failure keeps the photo for another try.
    setPhoto(undefined);
    return 'Identity evidence submitted for Support review.';
  };

  return (
    <StepCard number={2} title="IDENTITY REVIEW" isComplete={isClear}>
      {isClear && (
        <Notice icon="shield-check-outline" title="Identity review approved">
          Kevrando removed the raw evidence after its decision and retained only the protected review audit.
        </Notice>
      )}
      {!isClear && preview.evidence_uploaded && (
        <Notice icon="clock-outline" title="Identity review in progress">
          Kevrando Support will keep only the review decision and audit details after the raw file is removed.
        </Notice>
      )}
      {!isClear && !preview.evidence_uploaded && (
        <>
          <Text look="cardText">
            {isReady
              ? `Submit a clear photo of a government ID showing your name and date of birth. Images must be 8 MB or smaller. Identity evidence is handled under Privacy Notice ${PRIVACY_NOTICE_VERSION} and deleted after the review decision.`
              : 'Verify both invited contacts before submitting identity evidence.'}
          </Text>
          {isReady && (
            <TextLink href={{ pathname: '/privacy-policy', params: { from: '/adult-account-claim' } }}>
              Review the notice
            </TextLink>
          )}
          <ButtonRow>
            <Button
              small
              tone="outline"
              icon="camera-outline"
              disabled={!isReady}
              onPress={() => void choose('camera')}
            >
              TAKE PHOTO
            </Button>
            <Button
              small
              tone="outline"
              icon="image-outline"
              disabled={!isReady}
              onPress={() => void choose('library')}
            >
              CHOOSE PHOTO
            </Button>
          </ButtonRow>
          {photo && (
            <View style={styles.file}>
              <Icon name="file-image-outline" size={20} color={colors.lime} />
              <Text numberOfLines={1} adjustsFontSizeToFit={false} look="cardText" style={styles.name}>
                {photo.file_name}
              </Text>
              <IconButton
                icon="close"
                size={20}
                label="Remove selected identity photo"
                onPress={() => setPhoto(undefined)}
              />
            </View>
          )}
          <Button
            icon="send-lock-outline"
            disabled={!photo || !isReady}
            loading={step.isRunning('evidence')}
            onPress={() => step.start('evidence', submit)}
          >
            SUBMIT FOR REVIEW
          </Button>
        </>
      )}
    </StepCard>
  );
}

const styles = StyleSheet.create({
  file: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flex: 1 },
});
