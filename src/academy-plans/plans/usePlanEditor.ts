/*
 * Runs the plan form of the catalogue from opening to saving, with planId telling whether a new
 * plan is entered or an existing one changed. Filling the form sets its values, planId, tries and
 * complaints together, so they belong to the same plan. Saving checks the form first, then creates
 * or changes the plan, hands the result to the catalogue, resets the form and calls onSave.
 * Whatever would replace the content goes through replace, which refuses during a save and may ask
 * first.
 */
import { useState } from 'react';

import { academyApi } from '@/core/api/academyApi';
import { type SportId } from '@/core/api/records/academy';
import { type ManageablePlan, type PlanChanges } from '@/core/api/records/plan';
import { changeOnce } from '@/core/data/changeOnce';
import { createOnce } from '@/core/data/createOnce';
import { createListMerge, createMerge, hasDetails } from '@/core/data/mergeDetails';
import { askToDiscard, useEditor } from '@/core/data/useEditor';
import { type useTopAlert } from '@/ui/overlay/useTopAlert';
import { animateLayout } from '@/ui/theme/animateLayout';

import { findPlan } from './findPlan';
import {
  enteredIn,
  hasOwnWords,
  noDetails,
  type PlanComplaints,
  type PlanEntry,
  type PlanForm,
  planFormOf,
  type PlanQuickTemplate,
  toNewPlan,
  toPlanChanges,
  validatePlanForm,
} from './planForm';
import { draftPreviewOf, type PlanPreview } from './planPreview';
import { type AcademySession, type Plans } from './usePlans';

type PlanEditorOptions = {
  session: AcademySession;
  catalogue: Plans;
  alert: ReturnType<typeof useTopAlert>;
  onSave: (plan: ManageablePlan) => void;
  /** The plan or the button that was pressed may stand far below the form. */
  showForm: () => void;
};

export type PlanEditor = ReturnType<typeof usePlanEditor>;

/** What all tries to save one plan share. */
const newTries = () => ({
  create: createOnce<PlanForm, ManageablePlan>(),
  merge: createMerge<PlanChanges>(),
  mergeBenefits: createListMerge(),
});

/** The form of the catalogue: for a new plan, or for one that exists. */
export function usePlanEditor({ session, catalogue, alert, onSave, showForm }: PlanEditorOptions) {
  const { academyId, accessToken } = session;
  const { plans = [], offeredSports } = catalogue;
  const [isOpen, setIsOpen] = useState(false);
  const [planId, setPlanId] = useState<string>();
  const [complaints, setComplaints] = useState<PlanComplaints>({});
  const [refusals, setRefusals] = useState(0);
  const [draft, setDraft] = useState<PlanPreview>();
  // Kept in state so that a repeated save goes on with the same tries; fill starts new ones.
  const [tries, setTries] = useState(newTries);

  const plan = plans.find(({ id }) => id === planId);
  // Only an explicit false locks. A new plan, or one that isn't in the list, is not locked.
  const isLocked = plan?.can_edit_entitlements === false;
  /** A plan that exists keeps its own, whatever the academy offers by now. */
  const sportOf = (chosen: SportId) =>
    planId !== undefined || offeredSports.includes(chosen) ? chosen : offeredSports[0]!;

  // Compares three states: the plan as stored now, the form as it was shown or sent before, and
  // what is entered now. All three go through toPlanChanges with the same lock, so the counts of a
  // locked plan are missing from each.
  const changePlan = async (id: string, form: PlanForm, shown: PlanForm) => {
    const changesIn = (details: PlanEntry) => toPlanChanges(details, isLocked);
    const load = () => findPlan(academyId, id, accessToken);
    const newest = await load();
    // Where the plan can't be found, the entered form stands in for the stored one.
    const stored = newest ? planFormOf(newest) : form;
    // Benefits are merged first, as a list, and the result goes into the entered side of the merge
    // below.
    const benefits = tries.mergeBenefits(stored.benefits, shown.benefits, form.benefits);
    const changes = tries.merge(changesIn(stored), changesIn(shown), changesIn({ ...form, benefits }));
    // The backend already has all of it, perhaps from a try whose answer was lost, so nothing is
    // sent.
    if (newest && hasDetails(newest, changes)) return newest;
    return changeOnce(academyApi.updatePlan(academyId, id, changes, accessToken), changes, load);
  };
  const savePlan = async (entered: PlanForm, shown: PlanForm) => {
    // The academy may have stopped offering the chosen sport; a new plan then takes the first one
    // offered.
    const form = { ...entered, sport: sportOf(entered.sport) };
    const saved =
      planId === undefined
        ? await tries.create(form, {
            list: () => academyApi.listManageablePlans(academyId, accessToken),
            // Compares with the name as it was sent, so " Gold " is recognised in a stored "Gold".
            isMade: ({ name }, sent) => name === toNewPlan(sent).name,
            create: () => academyApi.createPlan(academyId, toNewPlan(form), accessToken),
            change: ({ id }, sent) => changePlan(id, form, sent),
          })
        : await changePlan(planId, form, shown);
    catalogue.take(saved);
    reset();
    onSave(saved);
    // reset has cleared planId in the state, but this call still sees the value it began with, so
    // the wording is right.
    return `${saved.name} ${planId === undefined ? 'created' : 'updated'}.`;
  };
  // The first sport is there even before anything has loaded, because usePlans falls back to
  // tennis.
  const editor = useEditor<PlanForm, [], string>(
    { ...noDetails, sport: offeredSports[0]!, level: 'Beginner' },
    {
      // The preview closes after a failure too, which uncovers the form and its complaints.
      save: (form, shown) => savePlan(form, shown).finally(() => setDraft(undefined)),
      sent: enteredIn,
      failure: 'Unable to save plan.',
      onFailure: (error) => {
        // Somebody may have bought the plan, or the answer was lost.
        void catalogue.reload();
        // A name that is taken is shown at its field; other failures go to the alert.
        if (error.toLowerCase().includes('plan with this name')) complain({ name: error });
        else alert.showError('Could not save plan', { body: error });
      },
      onDone: alert.show,
    },
  );
  const { put, values, change, hasChanged, isSaving } = editor;

  // Without an id the form is for a new plan, even if an existing one was being edited.
  const fill = (form: Partial<PlanForm>, id?: string) => {
    animateLayout();
    put(form);
    setPlanId(id);
    // What was learned while saving one plan must not be applied to the next.
    setTries(newTries());
    setComplaints({});
    setIsOpen(true);
  };
  const reset = () => {
    // The sport is kept, so that several plans for one sport can be entered in a row.
    fill({ ...noDetails, sport: values().sport });
    setIsOpen(false);
  };

  /** Nothing takes the place of what is being saved, nor of what was typed without a question. */
  const replace = (act: () => void, losesWords = hasChanged) => {
    if (isSaving) return;
    if (losesWords) askToDiscard(act);
    else act();
  };
  const close = (andThen?: () => void) =>
    replace(() => {
      reset();
      andThen?.();
    });

  const complain = (found: PlanComplaints) => {
    setComplaints(found);
    // Grows with each call, so the same complaints found twice in a row still make a visible
    // change.
    setRefusals((count) => count + 1);
  };
  /** Complains about what is missing. */
  const isComplete = () => {
    const found = validatePlanForm(values(), isLocked);
    complain(found);
    return Object.keys(found).length === 0;
  };

  return {
    fields: editor.fields,
    subscribe: editor.subscribe,
    values,
    isSaving,
    isOpen,
    isNew: planId === undefined,
    /** What the list has of the plan that is edited. */
    plan,
    isLocked,
    offeredSports,
    sportOf,
    complaints,
    refusals,
    draft,

    /** What is entered by hand is no template's any more, and no longer what was complained about. */
    enter: (entered: Partial<PlanForm>) => {
      // template comes last, so it is cleared whatever was entered.
      change({ ...entered, template: undefined });
      // Entering a name removes the complaint about the name, while one about the price stays.
      setComplaints((known) => Object.fromEntries(Object.entries(known).filter(([name]) => !(name in entered))));
    },
    setBenefits: (benefits: string[]) => change({ benefits }),

    applyTemplate: ({ label, details }: PlanQuickTemplate) => {
      // Pressing the template that is already applied closes the form.
      if (values().template === label) close();
      else {
        // In a new plan only typed words are worth a question: after "Pro Plan" another template
        // replaces the name at once, even if the sessions were changed. For an existing plan any
        // change is, since fill gets no id here and the form turns into one for a new plan.
        replace(
          () => fill({ ...details, template: label }),
          hasChanged && (planId !== undefined || hasOwnWords(values())),
        );
      }
    },
    openAddPlanForm: () => {
      animateLayout();
      setIsOpen(true);
    },
    // showForm is called inside replace, so the screen doesn't move when the change of plan is
    // refused.
    edit: (chosen: ManageablePlan) =>
      replace(() => {
        fill(planFormOf(chosen), chosen.id);
        showForm();
      }),
    close,
    save: () => {
      if (isComplete()) void editor.save();
    },
    openDraftPreview: () => {
      // The same check as before saving, so the draft has a real price and session count.
      if (isComplete()) setDraft(draftPreviewOf(values()));
    },
    closeDraftPreview: () => setDraft(undefined),
  };
}
