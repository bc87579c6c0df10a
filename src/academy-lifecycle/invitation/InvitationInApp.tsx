import { Button } from '@/ui/button/Button';
import { SectionCard } from '@/ui/card/SectionCard';
import { Text } from '@/ui/text/Text';

type InvitationInAppProps = {
  transferId: string;
  isSignedIn: boolean;
  preview: { isLoading: boolean; error?: string; reload: () => Promise<unknown> };
};

/** Stands for an invitation that a notification has opened, until the invited login may read it. */
export const InvitationInApp = ({ transferId, isSignedIn, preview }: InvitationInAppProps) => (
  <SectionCard icon="email-open-outline" title="OWNERSHIP INVITATION">
    {isSignedIn ? (
      <>
        <Text look="cardTitle">Review the pending transfer</Text>
        <Text look="cardText">
          {preview.error ?? 'Kevrando will verify that this invitation belongs to your signed-in account.'}
        </Text>
        <Button icon="refresh" loading={preview.isLoading} onPress={preview.reload}>
          RETRY REVIEW
        </Button>
      </>
    ) : (
      <>
        <Text look="cardTitle">Sign in with the invited account</Text>
        <Text look="cardText">The invitation can only be reviewed by the Kevrando account selected by Support.</Text>
        <Button icon="login" href={{ pathname: '/sign-in', params: { returnTo: 'ownership-transfer', transferId } }}>
          SIGN IN TO REVIEW
        </Button>
      </>
    )}
  </SectionCard>
);
