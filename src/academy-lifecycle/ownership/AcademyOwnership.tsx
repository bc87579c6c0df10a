import { authApi } from '@/core/api/authApi';
import { type OwnershipTransfer } from '@/core/api/records/ownershipTransfer';
import { useLoad } from '@/core/data/useLoad';
import { countText } from '@/core/format';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { Card } from '@/ui/card/Card';
import { ChecklistRow } from '@/ui/card/ChecklistRow';
import { ItemRow } from '@/ui/card/ItemRow';
import { MenuPanel } from '@/ui/card/MenuPanel';
import { MenuSection } from '@/ui/card/MenuSection';
import { StatusCard } from '@/ui/card/StatusCard';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { colors } from '@/ui/theme/theme';

import { loadReadiness, loadRequests } from './loadOwnership';
import { PendingTransfer } from './PendingTransfer';
import { TransferRequestForm } from './TransferRequestForm';
import { recordTextsOf } from './transferTexts';

const loadInvitations = (academyId: string, accessToken: string) =>
  authApi.listOwnershipTransfers(accessToken, academyId);

type AcademyOwnershipProps = { academyId: string; accessToken: string; goBack: () => void };

export function AcademyOwnership({ academyId, accessToken, goBack }: AcademyOwnershipProps) {
  const alert = useTopAlert({ errorDuration: 6000 });
  const { session } = useAuth();
  const options = { failure: 'Ownership details could not be loaded.', when: useIsWanted() };
  const about: [string, string] = [academyId, accessToken];
  const readiness = useLoad(loadReadiness, about, options);
  const requests = useLoad(loadRequests, about, options);
  const invitations = useLoad(loadInvitations, about, options);
  const loads = [readiness, requests, invitations];
  const reload = async () => {
    await Promise.all(loads.map((load) => load.reload()));
  };

  const isOwner = readiness.data !== false;
  const ready = readiness.data || undefined;
  // The user may work in another one now.
  const activeName = session?.academyId === academyId ? session.academyName : undefined;
  const [latest] = invitations.data ?? [];
  const academyName =
    ready?.academy_name || requests.data?.[0]?.academy_name || activeName || latest?.academy_name || 'this academy';
  const pending = requests.data?.find(({ status }) => status === 'requested');
  const recordCount = (requests.data?.length ?? 0) + (invitations.data?.length ?? 0);
  const error = loads.find((load) => load.error !== undefined)?.error;
  const isLoading = loads.some((load) => load.isLoading);
  const others = ready?.other_owned_academies ?? [];

  return (
    <>
      <AppScreen
        header={<ScreenHeader title="OWNERSHIP & TRANSFER" subtitle={academyName} onBack={goBack} />}
        onRefresh={reload}
        refreshing={isLoading}
      >
        {isOwner ? (
          <StatusCard icon="office-building-marker-outline" label="ACADEMY BEING TRANSFERRED" title={academyName}>
            Only this academy’s ownership, payout authority and your access choice will change.
          </StatusCard>
        ) : (
          <NoOwner latest={latest} />
        )}
        {error !== undefined && (
          <FailureCard title="Could not load ownership details" reason={error} onRetry={reload} />
        )}
        {isOwner && !ready && isLoading && <StateCard title="Loading ownership details" />}
        {others.length > 0 && (
          <MenuSection title="OTHER ACADEMIES">
            <Card>
              {others.map(({ academy_id, academy_name }) => (
                <ItemRow
                  key={academy_id}
                  lead={<Icon name="shield-check-outline" size={20} color={colors.lime} />}
                  title={academy_name}
                  subtitle="You remain the academy owner"
                />
              ))}
            </Card>
          </MenuSection>
        )}
        {ready && ready.blockers.length > 0 && (
          <Card style={{ borderColor: colors.danger }}>
            <LabelText color="danger">ACTION REQUIRED FIRST</LabelText>
            {ready.blockers.map((blocker, index) => (
              <ChecklistRow key={index} icon="lock-alert-outline" color="danger">
                {blocker}
              </ChecklistRow>
            ))}
          </Card>
        )}
        {ready && ready.warnings.length > 0 && (
          <Card style={{ borderColor: colors.warning }}>
            {ready.warnings.map((warning, index) => (
              <ChecklistRow key={index} icon="alert-outline" color="warning">
                {warning}
              </ChecklistRow>
            ))}
          </Card>
        )}
        {pending && (
          <PendingTransfer
            request={pending}
            academyId={academyId}
            academyName={academyName}
            accessToken={accessToken}
            reload={reload}
            alert={alert}
          />
        )}
        {isOwner && !pending && (
          <TransferRequestForm
            isOffered={ready?.can_request === true}
            academyId={academyId}
            accessToken={accessToken}
            academyName={academyName}
            otherAcademies={others.map(({ academy_name }) => academy_name)}
            onReview={alert.hide}
            onFailure={(reason) => {
              alert.showError(reason);
              // The answer may have got lost.
              void requests.reload();
            }}
            onSent={(request) => {
              requests.put((held) => [request, ...(held ?? [])]);
              readiness.put((held) => held && { ...held, can_request: false, has_pending_request: true });
              alert.show('Your request was sent to Kevrando Support for verification.');
            }}
          />
        )}
        <MenuPanel
          entries={[
            {
              icon: 'file-clock-outline',
              title: 'View ownership history',
              subtitle:
                recordCount > 0 ? countText(recordCount, 'read-only record') : 'Requests and invitation outcomes',
              href: { pathname: '/ownership-transfer-history', params: { academyId, from: '/academy-ownership' } },
            },
          ]}
        />
      </AppScreen>
      {alert.element}
    </>
  );
}

/** For whom the academy doesn't belong to: most have just handed it over. */
function NoOwner({ latest }: { latest: OwnershipTransfer | undefined }) {
  if (latest?.display_status !== 'completed') {
    return (
      <StateCard
        icon="shield-account-outline"
        title="Owner access required"
        body="Only the current academy owner can hand it over."
      />
    );
  }
  const { icon, title } = recordTextsOf(latest);
  return (
    <StateCard
      icon={icon}
      title={title}
      body={`${latest.academy_name} belongs to ${latest.invited_name} now.`}
      actionLabel="What’s next"
      actionIcon="arrow-right"
      actionHref={{
        pathname: '/ownership-transfer-record',
        params: { transferId: latest.id, from: '/academy-ownership' },
      }}
    />
  );
}
