/*
 * Lays out the screen that managers and coaches share: the header, whatever the parent puts above
 * the list, the state of loading, the list and one preview. Pressing a card stores the plan's id,
 * and the preview is built from the plan with that id. The manage prop decides the role: with it
 * come the validity button, the edit button and the lifecycle button, and its callbacks take the
 * chosen plan back to the parent.
 */
import { useRouter } from 'expo-router';
import { type ReactNode, type RefObject, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { type ManageablePlan } from '@/core/api/records/plan';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { PartnerNotificationButton } from '@/partner-home/shared/PartnerNotificationButton';
import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { LoadCard } from '@/ui/loading/LoadCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { spacing } from '@/ui/theme/theme';

import { getLifecycleAction } from './planLifecycle';
import { PlanList } from './PlanList';
import { previewOf } from './planPreview';
import { PlanPreviewModal } from './PlanPreviewModal';
import { type Plans } from './usePlans';

type PlanCatalogueProps = {
  catalogue: Plans;
  /** Above the list. */
  children: ReactNode;
  /**
   * Given by a parent that wants to scroll the screen itself, as the manager's view does to reach
   * its form.
   */
  scrollView?: RefObject<ScrollView | null>;
  /** What a manager can do with a plan. */
  manage?: {
    /**
     * Disables the buttons in the preview that would start a change. Opening and closing a preview
     * stays possible.
     */
    isBusy: boolean;
    onEdit: (plan: ManageablePlan) => void;
    onLifecycleAction: (plan: ManageablePlan) => void;
  };
};

/** The plans of an academy, each with a preview. */
export function PlanCatalogue({ catalogue, children, scrollView, manage }: PlanCatalogueProps) {
  const router = useRouter();
  const { from } = useRouteParams('/partner-plans');
  // Plans and error can both be set, as after a refresh that failed. The load card then stands
  // above the list, which goes on showing the plans that are there.
  const { academyId, plans, isLoading, error, reload } = catalogue;
  const isManager = manage !== undefined;

  const [previewedId, setPreviewedId] = useState<string>();
  // Only the id is kept, so an open preview shows the plan as the catalogue has it now. If the
  // plan disappears from the list, nothing is found and the preview closes.
  const previewed = plans?.find(({ id }) => id === previewedId);
  const close = () => setPreviewedId(undefined);
  // Returns a press handler that closes the preview before it acts, so that a form or a question
  // opened by the action is not left behind it. The action keeps the plan it was rendered with, so
  // clearing the id does not take the plan away from it.
  const closeAnd = (act: () => void) => () => {
    close();
    act();
  };

  return (
    <>
      <AppScreen scrollViewRef={scrollView} onRefresh={reload} refreshing={isLoading}>
        <ScreenHeader
          embedded
          title="TRAINING PLANS"
          onBack={() => navigateBack(router, from, '/(coach)/home')}
          rightSlot={
            <View style={styles.buttons}>
              {isManager && (
                <IconButton
                  framed
                  icon="calendar-sync-outline"
                  size={20}
                  label="Adjust validity for all active plans"
                  href={{ pathname: '/partner-validity-adjustment', params: { scope: 'academy', academyId } }}
                />
              )}
              <PartnerNotificationButton />
            </View>
          }
        />
        {children}
        {(!plans || error !== undefined) && (
          <LoadCard load={catalogue} loading="Loading plans" failure="Could not load plans" />
        )}
        {plans && <PlanList plans={plans} isManager={isManager} onPreview={({ id }) => setPreviewedId(id)} />}
      </AppScreen>
      <PlanPreviewModal
        preview={previewed && previewOf(previewed)}
        mainButton={
          manage &&
          previewed && (
            <Button disabled={manage.isBusy} onPress={closeAnd(() => manage.onEdit(previewed))} style={styles.main}>
              Edit Plan
            </Button>
          )
        }
        onClose={close}
      >
        {manage && previewed && (
          <Button
            tone={getLifecycleAction(previewed).destructive ? 'danger' : 'outline'}
            disabled={manage.isBusy}
            onPress={closeAnd(() => manage.onLifecycleAction(previewed))}
          >
            {getLifecycleAction(previewed).label}
          </Button>
        )}
      </PlanPreviewModal>
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: spacing.sm },
  main: { flex: 1 },
});
