/*
 * Lets the player verify the email address and the mobile number of an invitation, as the first
 * step card. The email takes one request; the mobile takes two, one that sends a code and one that
 * confirms it. Each request runs through the shared step under a name of its own, and the two that
 * verify hand the preview they get back to onChange. What counts as verified is read from the
 * preview prop, so the card changes once the parent passes the new one down.
 */
import { useState } from 'react';

import { playerAccountClaimApi } from '@/core/api/playerAccountClaimApi';
import { type AccountClaimPreview } from '@/core/api/records/accountClaim';
import { useEntered, useFields } from '@/core/data/useFields';
import { isVerificationCode } from '@/core/domain/contacts';
import { Button } from '@/ui/button/Button';
import { ItemRow } from '@/ui/card/ItemRow';
import { Tag } from '@/ui/card/Tag';
import { CodeField } from '@/ui/form/contactFields';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors } from '@/ui/theme/theme';

import { hasEnded, hasVerifiedContacts } from './claimRules';
import { StepCard } from './StepCard';
import { type ClaimStep } from './useClaimStep';

type ContactsStepProps = {
  token: string;
  preview: AccountClaimPreview;
  step: ClaimStep;
  onChange: (preview: AccountClaimPreview) => void;
};

/** Both contacts of the invitation must be the player's, in either order. */
export function ContactsStep({ token, preview, step, onChange }: ContactsStepProps) {
  // Known to this component alone: after a remount the code field stays hidden until a code is
  // requested again, even if one was sent before.
  const [isCodeSent, setIsCodeSent] = useState(false);
  const form = useFields({ code: '' });
  // Gates both the submit of the form and the confirm button, so a code that isVerificationCode
  // turns down is not sent.
  const isComplete = useEntered(form, ({ code }) => isVerificationCode(code));

  const verifyEmail = async () => {
    // A failed request throws before onChange, so the preview stays as it was and the step shows
    // the error.
    onChange(await playerAccountClaimApi.verifyEmail(token));
    return 'Email address verified.';
  };
  const sendCode = async () => {
    const { masked_phone, dev_verification_code: code } = await playerAccountClaimApi.requestPhoneCode(token);
    // Set only after the request succeeds, so a first request that fails leaves the code field
    // hidden and the button at SEND CODE.
    setIsCodeSent(true);
    return code ? `Verification code sent. Development code: ${code}` : `Verification code sent to ${masked_phone}.`;
  };
  const confirmCode = async () => {
    onChange(await playerAccountClaimApi.confirmPhoneCode(token, form.values().code.trim()));
    // Cleared only after the confirmation went through. A code that was refused stays in the
    // field, where the player can correct it.
    form.change({ code: '' });
    return 'Mobile number verified.';
  };
  const confirm = () => step.start('phone-confirm', confirmCode);

  return (
    <StepCard
      number={1}
      title="VERIFY YOUR CONTACTS"
      isComplete={hasVerifiedContacts(preview)}
      onSubmit={isComplete ? confirm : undefined}
    >
      <ContactRow
        icon="email-outline"
        label="Email"
        value={preview.masked_email}
        isVerified={preview.email_verified}
        action="VERIFY EMAIL"
        isRunning={step.isRunning('email')}
        disabled={hasEnded(preview)}
        onPress={() => step.start('email', verifyEmail)}
      />
      <ContactRow
        icon="cellphone"
        label="Mobile"
        value={preview.masked_phone}
        isVerified={preview.phone_verified}
        action={isCodeSent ? 'RESEND CODE' : 'SEND CODE'}
        isRunning={step.isRunning('phone-request')}
        disabled={hasEnded(preview)}
        onPress={() => step.start('phone-request', sendCode)}
      />
      {isCodeSent && !preview.phone_verified && (
        <>
          <CodeField
            aria-label="Mobile verification code"
            placeholder="Enter mobile verification code"
            autoComplete="sms-otp"
            field={form.fields.code}
          />
          <Button tone="outline" disabled={!isComplete} loading={step.isRunning('phone-confirm')} onPress={confirm}>
            CONFIRM MOBILE
          </Button>
        </>
      )}
    </StepCard>
  );
}

type ContactRowProps = {
  icon: IconName;
  label: string;
  /** Masked. */
  value: string | null;
  isVerified: boolean;
  action: string;
  isRunning: boolean;
  disabled: boolean;
  onPress: () => void;
};

/**
 * A verified contact shows a tag in place of the button, so it can't be verified twice from here.
 * The action, isRunning and disabled matter only as long as the button is there.
 */
const ContactRow = ({ icon, label, value, isVerified, action, isRunning, disabled, onPress }: ContactRowProps) => (
  <ItemRow
    lead={<Icon name={icon} size={22} color={isVerified ? colors.lime : colors.textSoft} />}
    label={label}
    title={
      <Text look="cardTitle" numberOfLines={1}>
        {value}
      </Text>
    }
  >
    {isVerified ? (
      <Tag tone="accent" icon="check">
        VERIFIED
      </Tag>
    ) : (
      <Button small tone="ghost" loading={isRunning} disabled={disabled} onPress={onPress}>
        {action}
      </Button>
    )}
  </ItemRow>
);
