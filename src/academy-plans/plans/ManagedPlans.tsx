/*
 * Puts what a manager needs around the plan catalogue: the form that adds or edits a plan, the
 * quick templates, the preview of a draft and the action that changes a plan's lifecycle. The
 * editor and the lifecycle hook share one alert and both report back to the same catalogue, so the
 * list and the form work from one set of plans. Each also notes the id of the plan it changed,
 * from which the schedule reminder at the top is derived. While either is at work, the busy flags
 * passed down disable the buttons that would start another change.
 */
import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';

import { useLifecycle } from '@/academy-plans/shared/useLifecycle';
import { type ManageablePlan } from '@/core/api/records/plan';
import { sportLabel } from '@/core/domain/sports';
import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { PressableCard } from '@/ui/card/PressableCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors } from '@/ui/theme/theme';

import { PlanCatalogue } from './PlanCatalogue';
import { PlanEditorCard } from './PlanEditorCard';
import { getLifecycleAction } from './planLifecycle';
import { PlanPreviewModal } from './PlanPreviewModal';
import { needsSchedule } from './planTexts';
import { QuickTemplates } from './QuickTemplates';
import { ScheduleWarning } from './ScheduleWarning';
import { usePlanEditor } from './usePlanEditor';
import { type AcademySession, type Plans } from './usePlans';

/** The catalogue with all that a manager does there. */
export function ManagedPlans({ session, catalogue }: { session: AcademySession; catalogue: Plans }) {
  const alert = useTopAlert();
  const scrollView = useRef<ScrollView>(null);
  // A count and not a flag, so that a second request is a change of state too and runs the effect
  // again. At 0 nobody has asked yet, which keeps the first render from scrolling.
  const [timesToTop, setTimesToTop] = useState(0);
  const showTop = () => setTimesToTop((times) => times + 1);
  // The way there begins when all that changes with it stands in its place.
  useEffect(() => {
    if (timesToTop > 0) scrollView.current?.scrollTo({ y: 0 });
  }, [timesToTop]);

  /** Of the plan that was changed last. */
  const [savedId, setSavedId] = useState<string>();
  // Looked up by id on each render, so the reminder follows the current record. It goes away by
  // itself once the plan has its schedule or is no longer among the plans.
  const saved = catalogue.plans?.find(({ id }) => id === savedId);

  const editor = usePlanEditor({
    session,
    catalogue,
    alert,
    // The reminder stands above the list, so the scroll brings it into view when the saved plan
    // needs a schedule. The form stands there too, which is why showForm uses the same function.
    onSave: ({ id }) => {
      setSavedId(id);
      showTop();
    },
    showForm: showTop,
  });
  const change = useLifecycle<ManageablePlan>({
    alert,
    failure: { title: 'Could not update plan', body: 'Unable to update this plan.' },
    // Without a changed record the plan leaves the catalogue. The saved id need not be cleared
    // then, since the lookup above finds nothing for an id that is gone.
    onChange: (planId, changed) => {
      if (changed) {
        catalogue.take(changed);
        setSavedId(planId);
      } else catalogue.drop(planId);
    },
    reload: catalogue.reload,
  });
  const isChanging = change.changingId !== undefined;
  // The catalogue waits for both kinds of work. The form and the draft's button get only
  // isChanging, because they show the editor's own saving as a loading state.
  const isBusy = editor.isSaving || isChanging;

  return (
    <>
      <PlanCatalogue
        catalogue={catalogue}
        scrollView={scrollView}
        manage={{
          isBusy,
          onEdit: editor.edit,
          // What is entered for this very plan would be out of place afterwards.
          onLifecycleAction: (plan) => {
            // Wrapped in a function so that it can be handed to the editor as what follows
            // closing. With another plan in the form, or none, the question is asked at once and
            // the form stays as it is.
            const ask = () => change.ask(plan, getLifecycleAction(plan));
            if (editor.plan?.id === plan.id) editor.close(ask);
            else ask();
          },
        }}
      >
        {saved && needsSchedule(saved) && (
          <ScheduleWarning
            plan={saved}
            title="Plan saved - schedule required"
            canCreate
            action={
              <IconButton
                icon="close"
                size={18}
                label="Dismiss schedule reminder"
                onPress={() => setSavedId(undefined)}
              />
            }
          >
            {`Add an active ${sportLabel(saved.sport_type)} batch to open enrollment.`}
          </ScheduleWarning>
        )}
        <QuickTemplates field={editor.fields.template} onPress={editor.applyTemplate} />
        {editor.isOpen ? (
          <PlanEditorCard editor={editor} isBusy={isChanging} />
        ) : (
          <PressableCard onPress={editor.openAddPlanForm} style={styles.add}>
            <Icon name="plus-circle-outline" size={26} color={colors.lime} />
            <Text look="cardTitle">Add Plan</Text>
            <Text look="cardText" color="muted">
              Create a new player-facing package.
            </Text>
          </PressableCard>
        )}
      </PlanCatalogue>
      <PlanPreviewModal
        preview={editor.draft}
        mainButton={
          <Button
            disabled={isChanging}
            loading={editor.isSaving}
            loadingLabel="Saving..."
            onPress={editor.save}
            style={styles.main}
          >
            {editor.isNew ? 'Create Plan' : 'Save Changes'}
          </Button>
        }
        onClose={editor.closeDraftPreview}
      />
      {change.element}
      {alert.element}
    </>
  );
}

const styles = StyleSheet.create({ add: { alignItems: 'center', gap: 2 }, main: { flex: 1 } });
