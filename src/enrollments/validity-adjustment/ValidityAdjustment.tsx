import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Keyboard, type ScrollView } from 'react-native';

import { useEditor } from '@/core/data/useEditor';
import { useLoad } from '@/core/data/useLoad';
import { isSecondPress, rememberPress } from '@/platform/quickPress';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';

import {
  complaintAbout,
  daysDelta,
  emptyForm,
  impactOf,
  missingIds,
  type Outcome,
  outcomeText,
  type Target,
} from './adjustment';
import { AdjustmentForm } from './AdjustmentForm';
import { type Attempt, forgetAttempt } from './attempts';
import { FAILURE, moveValidity, prepareAdjustment } from './moveValidity';
import { OutcomeCard } from './OutcomeCard';
import { ReviewPanel } from './ReviewPanel';
import { ScopeHero } from './ScopeHero';
import { titleOf } from './scopeTexts';

type ValidityAdjustmentProps = {
  header: ReactNode;
  target: Target;
  /** Of the plan or the player, as the opener knows it. */
  name?: string;
  accessToken: string;
  onLeave: () => void;
};

const load = (academyId: string, scope: Target['scope'], id: string, accessToken: string) =>
  prepareAdjustment({ academyId, scope, id: id || undefined }, accessToken);

/** A form, its review, and what came of it. */
export function ValidityAdjustment({ header, target, name, accessToken, onLeave }: ValidityAdjustmentProps) {
  const { academyId, scope, id = '' } = target;
  const missing = id ? undefined : missingIds[scope];
  const { data, isLoading, error, reload } = useLoad(load, !missing && [academyId, scope, id, accessToken], {
    failure: 'Unable to prepare this validity adjustment.',
  });
  const { last, enrollments = [] } = data ?? {};

  const [isReviewing, setIsReviewing] = useState(false);
  const scrollView = useRef<ScrollView>(null);
  /** The form and its review take each other's place, and each is read from its top. */
  const show = (what: 'form' | 'review') => {
    scrollView.current?.scrollTo({ y: 0, animated: false });
    setIsReviewing(what === 'review');
  };
  const [outcome, setOutcome] = useState<Outcome>();
  if (last?.outcome && !outcome) setOutcome(last.outcome);
  useEffect(() => {
    // From here on it has been told.
    if (last?.outcome) void forgetAttempt(last.attempt);
  }, [last]);
  const goOn = async (attempt: Attempt) => {
    await forgetAttempt(attempt);
    await reload();
  };

  const form = useEditor(emptyForm, {
    // What has been done can't be lost any more.
    sent: (entered) => !outcome && entered,
    save: async (entered) => {
      const adjustment = { days_delta: daysDelta(entered), reason: entered.note.trim() };
      const result = await moveValidity(target, adjustment, enrollments, accessToken);
      // Also under another screen: it must not be confirmed again.
      setOutcome(result);
      return result;
    },
    failure: FAILURE,
    // The dates tell what became of it, and of what colleagues have done.
    onFailure: reload,
    newsAfterLeaving: outcomeText,
  });

  const review = () => {
    rememberPress();
    Keyboard.dismiss();
    const complaint = complaintAbout(form.values(), enrollments, target);
    form.say(complaint);
    if (!complaint) show('review');
  };
  const confirm = () => {
    if (!isSecondPress()) void form.save();
  };
  const edit = () => {
    form.say();
    show('form');
  };

  const title = titleOf(scope, name, enrollments);
  const content = () => {
    // That a change may have been made counts for more than why the dates can't be read.
    const reason = missing ?? (error && ((isReviewing && form.error) || error));
    if (reason) return <FailureCard title="Could not prepare adjustment" reason={reason} onRetry={reload} />;
    if (isLoading) return enrollments.length === 0 && <StateCard {...preparing} />;
    if (last?.doubt) return <StateCard {...unclear} body={last.doubt} onAction={() => void goOn(last.attempt)} />;
    if (enrollments.length === 0) return <StateCard {...nothing} />;
    const shared = { form, impact: impactOf(enrollments) };
    return isReviewing ? (
      <ReviewPanel {...shared} {...{ scope, title }} onConfirm={confirm} onEdit={edit} />
    ) : (
      <AdjustmentForm {...shared} onReview={review} />
    );
  };

  return (
    <AppScreen scrollViewRef={scrollView} onRefresh={reload} refreshing={isLoading}>
      {header}
      {outcome ? (
        <OutcomeCard outcome={outcome} onDone={onLeave} />
      ) : (
        <>
          <ScopeHero scope={scope} title={title} impact={data?.enrollments && impactOf(enrollments)} />
          {content()}
        </>
      )}
    </AppScreen>
  );
}

const preparing = {
  icon: 'timer-sand',
  title: 'Preparing adjustment',
  body: 'Calculating the active enrollments that will be affected.',
} as const;
const unclear = {
  icon: 'help-circle-outline',
  title: 'Your last change is unclear',
  actionLabel: 'Go on',
  actionIcon: 'arrow-right',
} as const;
const nothing = {
  icon: 'calendar-remove-outline',
  title: 'Nothing to adjust',
  body: 'There are no active enrollments in this scope.',
} as const;
