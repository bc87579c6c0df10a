import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type TournamentDetails } from '@/core/api/records/tournament';
import { resolveMediaUrl } from '@/core/config';
import { useAction } from '@/core/data/useAction';
import { useEditor } from '@/core/data/useEditor';
import { useField } from '@/core/data/useFields';
import { toSportIds } from '@/core/domain/sports';
import { type AuthSession } from '@/core/session/authSession';
import { parseOfferedSportIds } from '@/staff/shared/academySports';
import { Button } from '@/ui/button/Button';
import { Tag } from '@/ui/card/Tag';
import { Form } from '@/ui/form/Form';
import { Notice } from '@/ui/form/Notice';
import { FailureCard } from '@/ui/loading/FailureCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { Text } from '@/ui/text/Text';
import { animateLayout } from '@/ui/theme/animateLayout';
import { spacing } from '@/ui/theme/theme';
import { isMotionReduced } from '@/ui/theme/useReduceMotion';

import { BasicsFields } from './BasicsFields';
import { createSaving, type Saved } from './createSaving';
import { DraftSectionCard } from './DraftSectionCard';
import { EligibilityFields } from './EligibilityFields';
import { gameOf, type Offer, sportsFor } from './gameFormats';
import { LOAD_FAILURE, loadSetup, type Setup } from './loadSetup';
import { RegistrationFields } from './RegistrationFields';
import { type Section, setupComplaint } from './setupChecks';
import { newTournamentForm, tournamentFieldsOf, type TournamentForm } from './tournamentForm';
import { useLateLeave } from './useLateLeave';
import { VenueFields } from './VenueFields';

type Target = TournamentDetails['status'];

type TournamentEditorProps = {
  header: ReactNode;
  academyId: string;
  /** None for a new one. */
  tournamentId: string | undefined;
  load: {
    data: Setup | undefined;
    error?: string;
    reload: () => void;
    put: (change: (loaded: Setup | undefined) => Setup | undefined) => void;
  };
  session: AuthSession;
};

export function TournamentEditor({ header, academyId, tournamentId, load, session }: TournamentEditorProps) {
  const { accessToken, academySportType } = session;
  const { show, showError, element: alert } = useTopAlert();
  const leaveIn = useLateLeave();
  const [opened, open] = useState<Section | undefined>('basics');
  const [target, aimAt] = useState<Target>('draft');
  const [saveOnce] = useState(() => createSaving(tournamentId));

  const { catalog, academy, tournament } = load.data ?? {};
  const status = tournament?.status ?? 'draft';
  const offer: Offer | undefined = catalog && {
    catalog,
    offered: parseOfferedSportIds(academy?.description ?? null, academy?.sport_type),
    own: toSportIds(academySportType)[0] ?? 'tennis',
  };
  const sports = offer ? sportsFor(offer, tournament) : [];

  const tell = (saved: Saved, aim: Target) => {
    const { coverFailure, tournament: stored } = saved;
    if (coverFailure !== undefined) {
      const kept =
        stored.status === 'draft' ? 'The tournament remains a draft.' : 'The existing cover image is still in use.';
      showError(`${coverFailure} ${kept}`);
    } else if (aim === 'published') show('Players can now discover and register for this tournament.');
    else if (tournamentId) show('Your tournament changes have been saved.');
    else show('Tournament draft is ready in your tournament list.');
    leaveIn(coverFailure === undefined ? 650 : 1400);
  };

  const editor = useEditor<TournamentForm, [Target], { saved: Saved; aim: Target }>(
    tournament ? { ...tournamentFieldsOf(tournament), cover: undefined } : newTournamentForm(),
    {
      save: async (entered, shown, aim) => {
        const saved = await saveOnce({ entered, shown, target: aim, offer: offer!, academyId, accessToken });
        load.put((loaded) => loaded && { ...loaded, tournament: saved.tournament });
        return { saved, aim };
      },
      failure: 'Please check tournament details and try again.',
      onFailure: showError,
      onDone: ({ saved, aim }) => tell(saved, aim),
    },
  );
  const { fields, values, put, save, isSaving } = editor;
  const [sport] = useField(fields.sport);
  const [type] = useField(fields.type);
  const [cover] = useField(fields.cover);
  const game = gameOf(sports, { sport, type });
  const storedCover = resolveMediaUrl(tournament?.cover_image_url);
  const hasCover = Boolean(cover ?? storedCover);

  /** A pull takes up what is stored, but for a new cover that waits to be uploaded. */
  const refill = useAction(() => loadSetup(academyId, tournamentId, accessToken), {
    failure: LOAD_FAILURE,
    onFailure: showError,
    onDone: (setup) => {
      load.put((loaded) => ({ ...setup, tournament: setup.tournament ?? loaded?.tournament }));
      if (setup.tournament) put(tournamentFieldsOf(setup.tournament));
    },
  });

  const submit = (aim: Target) => {
    const complaint = setupComplaint(values(), { type: game.type, hasCover }, aim);
    if (complaint) {
      if (complaint.section) open(complaint.section);
      showError(complaint.message);
      return;
    }
    aimAt(aim);
    void save(aim);
  };
  const saveButton = (label: string, aim: Target, tone?: 'outline') => (
    <Button
      tone={tone}
      loading={isSaving && target === aim}
      disabled={isSaving || refill.isRunning}
      onPress={() => submit(aim)}
      style={styles.action}
    >
      {label}
    </Button>
  );

  const toggle = (section: Section) => {
    if (!isMotionReduced()) animateLayout(360);
    open(section === opened ? undefined : section);
  };
  const sectionProps = (section: Section) => ({ isOpen: section === opened, onPress: () => toggle(section) });

  return (
    <View style={styles.screen}>
      <AppScreen header={header} onRefresh={isSaving ? undefined : refill.run} refreshing={refill.isRunning}>
        <View style={styles.intro}>
          <Text look="cardText" style={styles.introText}>
            {status === 'published'
              ? 'Update the live tournament details and save your changes.'
              : 'Only the tournament name is needed to save a draft. Complete the remaining setup before publishing.'}
          </Text>
          <View style={styles.badge}>
            <Tag tone="accent" icon="circle-medium">
              Draft Mode
            </Tag>
          </View>
        </View>
        {load.error !== undefined && !load.data && (
          <FailureCard title="Could not load draft setup" reason={load.error} onRetry={load.reload} />
        )}
        <Form>
          <DraftSectionCard
            {...sectionProps('basics')}
            icon="text-box-edit-outline"
            title="Basics"
            subtitle="Name, description, and sport type."
          >
            <BasicsFields fields={fields} sports={sports} game={game} storedCover={storedCover} complain={showError} />
          </DraftSectionCard>
          <DraftSectionCard
            {...sectionProps('eligibility')}
            icon="shield-check-outline"
            title="Eligibility"
            subtitle="Age and format-based entry rules."
          >
            <EligibilityFields fields={fields} type={game.type} ageCategories={catalog?.age_categories} />
          </DraftSectionCard>
          <DraftSectionCard
            {...sectionProps('registration')}
            icon="dots-circle"
            title="Registration"
            subtitle="Dates, fees, and team limits."
          >
            <RegistrationFields fields={fields} />
          </DraftSectionCard>
          <DraftSectionCard
            {...sectionProps('venue')}
            icon="stadium-outline"
            title="Venue"
            subtitle="Location and court assignments."
          >
            <VenueFields fields={fields} questions={game.type?.creation_fields ?? []} />
          </DraftSectionCard>
        </Form>
        {status === 'published' ? (
          <Notice icon="lock-outline" title="Published">
            This tournament is live. You can update details, but it cannot be moved back to draft.
          </Notice>
        ) : hasCover ? (
          <Notice icon="lock-outline" title="Ready to publish">
            Save privately as a draft, or publish when the setup is complete.
          </Notice>
        ) : (
          <Notice icon="lock-outline" title="Cover image needed">
            You can save without an image, but a cover image is required before publishing.
          </Notice>
        )}
      </AppScreen>
      <ActionBar>
        <View style={styles.actions}>
          {status === 'published' ? (
            saveButton('Save Changes', 'published')
          ) : (
            <>
              {saveButton('Save Draft', 'draft', 'outline')}
              {saveButton('Publish', 'published')}
            </>
          )}
        </View>
      </ActionBar>
      {alert}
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
