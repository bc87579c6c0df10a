/*
 * Puts the tournament setup on one screen: collapsible sections over shared form fields, a notice
 * on where the tournament stands, and the save buttons. The fields and the saving come from
 * `useTournamentEditor`, outside the sections, so closing one loses nothing entered. A save button
 * goes through `submit`, which checks the values and then either reports a complaint or starts the
 * save. The tournament's status decides the texts, the buttons and whether saving is offered at
 * all.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { resolveMediaUrl } from '@/core/config';
import { useField } from '@/core/data/useFields';
import { lookUp } from '@/core/lookUp';
import { Button } from '@/ui/button/Button';
import { Tag } from '@/ui/card/Tag';
import { Form } from '@/ui/form/Form';
import { Notice } from '@/ui/form/Notice';
import { FailureCard } from '@/ui/loading/FailureCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { animateLayout } from '@/ui/theme/animateLayout';
import { spacing } from '@/ui/theme/theme';
import { isMotionReduced } from '@/ui/theme/useReduceMotion';

import { BasicsFields } from './BasicsFields';
import { DraftSectionCard } from './DraftSectionCard';
import { EligibilityFields } from './EligibilityFields';
import { gameOf } from './gameFormats';
import { RegistrationFields } from './RegistrationFields';
import { type Section, setupComplaint } from './setupChecks';
import { tournamentFieldsOf } from './tournamentForm';
import { type Target, type TournamentWorkplace, useTournamentEditor } from './useTournamentEditor';
import { VenueFields } from './VenueFields';

/**
 * The order here is the order on screen, and each id picks the section's fields from `contents`.
 */
const sections: { id: Section; icon: IconName; title: string; subtitle: string }[] = [
  {
    id: 'basics',
    icon: 'text-box-edit-outline',
    title: 'Basics',
    subtitle: 'Name, description, and sport type.',
  },
  {
    id: 'eligibility',
    icon: 'shield-check-outline',
    title: 'Eligibility',
    subtitle: 'Age and format-based entry rules.',
  },
  { id: 'registration', icon: 'dots-circle', title: 'Registration', subtitle: 'Dates, fees, and team limits.' },
  { id: 'venue', icon: 'stadium-outline', title: 'Venue', subtitle: 'Location and court assignments.' },
];

const standings = {
  published: {
    title: 'Published',
    body: 'This tournament is live. You can update details, but it cannot be moved back to draft.',
  },
  ready: {
    title: 'Ready to publish',
    body: 'Save privately as a draft, or publish when the setup is complete.',
  },
  coverless: {
    title: 'Cover image needed',
    body: 'You can save without an image, but a cover image is required before publishing.',
  },
};

const liveIntro = 'Update the live tournament details and save your changes.';

/** A tournament that is over, or was called off, has none: it can't be changed any more. */
const intros = {
  draft: 'Only the tournament name is needed to save a draft. Complete the remaining setup before publishing.',
  published: liveIntro,
  closed: liveIntro,
};

export function TournamentEditor({ header, ...workplace }: TournamentWorkplace & { header: ReactNode }) {
  const { load } = workplace;
  const alert = useTopAlert();
  const { fields, values, save, isSaving, refill, isRefilling, sports } = useTournamentEditor(workplace, alert);
  // At most one section is open, and undefined means that all are closed. Basics comes first
  // because it holds the name, which is all a draft needs.
  const [opened, open] = useState<Section | undefined>('basics');
  // The target of the last save, so that of two disabled buttons only the pressed one shows that
  // it is loading.
  const [target, aimAt] = useState<Target>();

  // These three are read here, not just in their sections, because the game, the cover state and
  // the notice are derived from them on each render.
  const [sport] = useField(fields.sport);
  const [type] = useField(fields.type);
  const [cover] = useField(fields.cover);
  const game = gameOf(sports, { sport, type });
  const { catalog, tournament } = load.data ?? {};
  const storedCover = resolveMediaUrl(tournament?.cover_image_url);
  // A fresh pick counts as much as a stored cover. The notice and the check before saving use the
  // same answer.
  const hasCover = Boolean(cover ?? storedCover);
  const stored = tournament && tournamentFieldsOf(tournament);
  // A new tournament has no record and counts as a draft.
  const { status = 'draft' } = tournament ?? {};
  const isDraft = status === 'draft';
  // Undefined for a status that `intros` lacks, which below replaces the text and hides both the
  // notice and the action bar.
  const intro = lookUp(intros, status);
  // Goes by the image alone: a draft can read "Ready to publish" with other fields still missing,
  // which `submit` then finds.
  const standing = standings[isDraft ? (hasCover ? 'ready' : 'coverless') : 'published'];

  const toggle = (section: Section) => {
    // Asked for before the state changes, so that the animation is in place when the cards are
    // laid out anew.
    if (!isMotionReduced()) animateLayout(360);
    // With basics open, pressing venue opens venue and closes basics; pressing basics closes it
    // and leaves none open.
    open(section === opened ? undefined : section);
  };

  const submit = (aim: Target) => {
    // The values are read at the moment of the press. Once out of draft, the stored fields go
    // along as `announced`; a draft has none to pass.
    const complaint = setupComplaint(
      values(),
      { type: game.type, hasCover, announced: isDraft ? undefined : stored },
      aim,
    );
    if (complaint) {
      // Uses `open` and not `toggle`, which would close the section if it was open already. A
      // complaint without a section leaves the cards as they are.
      if (complaint.section) open(complaint.section);
      alert.showError(complaint.message);
      return;
    }
    // Not awaited: the progress comes back through `isSaving`, which together with `target` drives
    // the buttons.
    aimAt(aim);
    void save(aim);
  };
  // Each button is disabled during a save or a refill, so neither can be overtaken by a second
  // press.
  const saveButton = (label: string, aim: Target, tone?: 'outline') => (
    <Button
      tone={tone}
      loading={isSaving && target === aim}
      disabled={isSaving || isRefilling}
      onPress={() => submit(aim)}
      style={styles.action}
    >
      {label}
    </Button>
  );

  // Built for every section on each render, but only the open one is mounted, since a closed card
  // leaves its children out.
  const contents: Record<Section, ReactNode> = {
    basics: (
      <BasicsFields
        fields={fields}
        sports={sports}
        game={game}
        isLoading={load.isLoading}
        storedCover={storedCover}
        complain={alert.showError}
      />
    ),
    eligibility: <EligibilityFields fields={fields} type={game.type} ageCategories={catalog?.age_categories} />,
    registration: <RegistrationFields fields={fields} stored={stored} />,
    venue: <VenueFields fields={fields} questions={game.type?.creation_fields ?? []} />,
  };

  // Refreshing is off during a save. If the first load fails, the failure card stands above a form
  // that can still be filled in. Outside a draft the one button aims at `published`, so this
  // screen offers no way back to draft.
  return (
    <View style={styles.screen}>
      <AppScreen header={header} onRefresh={isSaving ? undefined : refill} refreshing={isRefilling}>
        <View style={styles.intro}>
          <Text look="cardText" style={styles.introText}>
            {intro ?? 'This tournament can no longer be changed.'}
          </Text>
          {isDraft && (
            <View style={styles.badge}>
              <Tag tone="accent" icon="circle-medium">
                Draft Mode
              </Tag>
            </View>
          )}
        </View>
        {load.error !== undefined && !load.data && (
          <FailureCard title="Could not load draft setup" reason={load.error} onRetry={load.reload} />
        )}
        <Form>
          {sections.map(({ id, ...heading }) => (
            <DraftSectionCard key={id} {...heading} isOpen={id === opened} onPress={() => toggle(id)}>
              {contents[id]}
            </DraftSectionCard>
          ))}
        </Form>
        {intro && (
          <Notice icon="lock-outline" title={standing.title.toUpperCase()}>
            {standing.body}
          </Notice>
        )}
      </AppScreen>
      {intro && (
        <ActionBar>
          <View style={styles.actions}>
            {isDraft ? (
              <>
                {saveButton('Save Draft', 'draft', 'outline')}
                {saveButton('Publish', 'published')}
              </>
            ) : (
              saveButton('Save Changes', 'published')
            )}
          </View>
        </ActionBar>
      )}
      {alert.element}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  intro: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  introText: { flex: 1 },
  badge: { flexShrink: 0 },
  actions: { flexDirection: 'row', gap: spacing.md },
  action: { flex: 1 },
});
