import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type StaffInvite } from '@/core/api/records/staff';
import { useAction } from '@/core/data/useAction';
import { copyText } from '@/platform/clipboard';
import { Button } from '@/ui/button/Button';
import { DialogCard } from '@/ui/overlay/DialogCard';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { forgetInvite, useIsUnseen } from './unseenInvites';

/** A token is shown in part alone: whoever reads it over a shoulder must not be able to use it. */
const formatVisibleToken = (token: string) => (token.length > 12 ? `${token.slice(0, 12)}...` : token);

type InviteGeneratedModalProps = { invite?: StaffInvite; onCopy: () => void; onDone: () => void };

/** The only place where the academy gets the token. */
export function InviteGeneratedModal({ invite, onCopy, onDone }: InviteGeneratedModalProps) {
  const [copied, setCopied] = useState<string>();
  const { run: copy } = useAction(copyText, {
    failure: 'Unable to copy the token.',
    onDone: () => {
      setCopied(invite?.invite_token ?? undefined);
      onCopy();
    },
  });
  const token = invite?.invite_token;
  const isUnseen = useIsUnseen(invite);
  /** The token whose reader wants to go without a copy, and is asked about it. */
  const [doubted, setDoubted] = useState<string>();
  const isAsking = token && token === doubted && token !== copied;
  const close = () => {
    if (token && isUnseen && token !== copied && !isAsking) return setDoubted(token);
    if (invite) forgetInvite(invite);
    return onDone();
  };
  const isSent = invite?.delivery_method === 'notification';
  const title = isSent ? 'INVITE SENT' : 'INVITE GENERATED';

  return (
    <DialogCard staysOnPressOutside aria-label={title} visible={invite !== undefined} onClose={close}>
      <View style={styles.heading}>
        <Icon name="check-circle-outline" size={40} color={colors.lime} />
        <Text role="heading" look="heading">
          {title}
        </Text>
        <Text look="cardText" style={styles.text}>
          {isSent
            ? 'The coach received this request in Kevrando Partner and can review, accept, or reject it.'
            : 'Share this unique token with your staff member to activate their profile.'}
        </Text>
        {token && isUnseen && (
          <Text
            role={isAsking ? 'alert' : undefined}
            look="cardText"
            color={isAsking ? 'warning' : undefined}
            style={styles.text}
          >
            {isAsking
              ? 'Close without a copy? Nobody can see this token again.'
              : 'It is shown this one time: copy it before you close this.'}
          </Text>
        )}
      </View>
      {token && (
        <>
          <View style={styles.token}>
            <LabelText color="muted">Access token</LabelText>
            <Text selectable look="value">
              {formatVisibleToken(token)}
            </Text>
          </View>
          <Button
            tone={copied === token ? 'lime' : 'outline'}
            icon={copied === token ? 'check' : 'content-copy'}
            onPress={() => copy(token)}
          >
            {copied === token ? 'Full token copied' : 'Copy full token'}
          </Button>
        </>
      )}
      <Button tone={token ? 'ghost' : 'lime'} onPress={close}>
        {isAsking ? 'Close without a copy' : 'Done'}
      </Button>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  heading: { alignItems: 'center', gap: spacing.sm },
  text: { textAlign: 'center' },
  token: {
    alignItems: 'center',
    gap: spacing.xs,
    padding: spacing.md,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.border,
    borderRadius: radius.sm,
  },
});
