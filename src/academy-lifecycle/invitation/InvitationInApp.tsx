import { Button } from '@/ui/button/Button';
import { StateCard } from '@/ui/loading/StateCard';

type InvitationInAppProps = {
  transferId: string;
  isSignedIn: boolean;
  preview: { isLoading: boolean; error?: string; reload: () => Promise<unknown> };
};

/** Stands for an invitation that a notification has opened, until the invited login may read it. */
export const InvitationInApp = ({ transferId, isSignedIn, preview }: InvitationInAppProps) =>
  isSignedIn ? (
    <>
      <StateCard
        icon="email-open-outline"
        title="Review the pending transfer"
        body={preview.error ?? 'Kevrando will verify that this invitation belongs to your signed-in account.'}
      />
      <Button icon="refresh" loading={preview.isLoading} onPress={preview.reload}>
        RETRY REVIEW
      </Button>
    </>
  ) : (
    <>
      <StateCard
        icon="lock-outline"
        title="Sign in with the invited account"
        body="The invitation can only be reviewed by the Kevrando account selected by Support."
      />
      <Button icon="login" href={{ pathname: '/sign-in', params: { returnTo: 'ownership-transfer', transferId } }}>
        SIGN IN TO REVIEW
      </Button>
    </>
  );
