import { useRouter } from 'expo-router';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { type AcademyMembership } from '@/core/api/records/staff';
import { staffApi } from '@/core/api/staffApi';
import { useAction } from '@/core/data/useAction';
import { useLoad } from '@/core/data/useLoad';
import { popToRoute } from '@/core/navigation/routeHelpers';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { type AuthSession } from '@/core/session/authSession';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { FailureCard } from '@/ui/loading/FailureCard';
import { LoadingSkeleton } from '@/ui/loading/LoadingSkeleton';
import { PieceBoundary } from '@/ui/loading/PieceBoundary';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { Icon } from '@/ui/text/Icon';
import { colors, spacing } from '@/ui/theme/theme';

import { SectionHeader } from './SectionHeader';
import { workspaceSummary } from './workspaceSummary';

/** Opens another academy of the login. */
export function WorkspacesScreen({ session: { accessToken, academyId } }: { session: AuthSession }) {
  const router = useRouter();
  const { setActiveAcademy } = useAuth();
  const academies = useLoad(staffApi.listMyAcademies, [accessToken], {
    failure: 'Unable to load academy workspaces.',
    when: useIsWanted(),
  });
  const { data: workspaces, isLoading } = academies;
  const [chosen, setChosen] = useState('');
  const open = (workspace: AcademyMembership) => {
    setChosen(workspace.academy_id);
    return setActiveAcademy(workspace, accessToken);
  };
  const choice = useAction(open, {
    failure: 'Unable to switch academy workspace.',
    onDone: () => popToRoute(router, '/(coach)/profile'),
  });
  const error = choice.error ?? academies.error;
  const reload = () => {
    choice.say();
    return academies.reload();
  };

  return (
    <AppScreen onRefresh={reload} refreshing={isLoading}>
      <SectionHeader title="SWITCH ACADEMY" subtitle="Choose an academy workspace" />
      {error !== undefined && (
        <FailureCard title="Could not complete action" reason={error} retryLabel="Retry" onRetry={reload} />
      )}
      {workspaces && workspaces.length > 0 ? (
        <Card style={styles.panel}>
          {workspaces.map((workspace) => (
            <PieceBoundary key={workspace.academy_id}>
              <WorkspaceOption
                workspace={workspace}
                isCurrent={workspace.academy_id === academyId}
                isOpening={choice.isRunning && workspace.academy_id === chosen}
                disabled={choice.isRunning}
                onPress={() => void choice.run(workspace)}
              />
            </PieceBoundary>
          ))}
        </Card>
      ) : isLoading ? (
        <LoadingSkeleton />
      ) : (
        workspaces && (
          <StateCard
            icon="office-building-outline"
            title="No academy workspaces"
            body="No active academy workspace is linked to this account."
          />
        )
      )}
    </AppScreen>
  );
}

type WorkspaceOptionProps = {
  workspace: AcademyMembership;
  isCurrent: boolean;
  isOpening: boolean;
  disabled: boolean;
  onPress: () => void;
};

const WorkspaceOption = ({ workspace, isCurrent, isOpening, disabled, onPress }: WorkspaceOptionProps) => (
  <DimmingPressable
    aria-selected={isCurrent}
    aria-label={`${workspace.academy_name}, ${workspaceSummary(workspace)}`}
    aria-busy={isOpening}
    disabled={isCurrent || disabled}
    onPress={onPress}
    style={[styles.option, isCurrent && styles.current]}
  >
    <ItemRow
      lead={<IconTile icon="office-building-outline" color={isCurrent ? 'lime' : 'textSoft'} />}
      title={workspace.academy_name}
      subtitle={workspaceSummary(workspace)}
    >
      {isOpening ? (
        <ActivityIndicator size="small" color={colors.lime} />
      ) : isCurrent ? (
        <Icon name="check-circle" size={22} color={colors.lime} />
      ) : (
        <Icon name="chevron-right" size={22} color={colors.muted} />
      )}
    </ItemRow>
  </DimmingPressable>
);

const styles = StyleSheet.create({
  panel: { gap: 0, padding: 0 },
  option: { padding: spacing.lg },
  current: { backgroundColor: '#4EFF1214' },
});
