/*
 * Offers two ways to a player: taking one that the login already has, or creating one with the
 * form. Either way the player is activated before the app moves on. A chosen player, or one found
 * after a 409 refusal, leads to the screen that asked, or else to home; a newly created one leads
 * to the setup-complete screen. The list loads apart from the form, so the form is there while the
 * list loads and after it has failed.
 */
import { useRouter } from 'expo-router';

import { existingPlayerIn } from '@/accounts/shared/duplicatePlayer';
import { useActivatePlayer } from '@/accounts/shared/useActivatePlayer';
import { ApiError } from '@/core/api/client';
import { playerApi } from '@/core/api/playerApi';
import { useAction } from '@/core/data/useAction';
import { useEditor } from '@/core/data/useEditor';
import { useEntered, useField } from '@/core/data/useFields';
import { useLoad } from '@/core/data/useLoad';
import { activePlayerOf } from '@/core/domain/activePlayer';
import { isValidDateOfBirth, type PlayerDetails, toNewPlayer } from '@/core/domain/playerDetails';
import { openCategoryHint, PLAYER_GENDER_OPTIONS } from '@/core/domain/playerGenders';
import { popToRoute, replaceRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { type AuthSession } from '@/core/session/authSession';
import { Button } from '@/ui/button/Button';
import { BirthDateField } from '@/ui/form/BirthDateField';
import { ChipField } from '@/ui/form/ChipField';
import { NameField } from '@/ui/form/contactFields';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';

import { ExistingProfiles } from './ExistingProfiles';

/** Whom the login has already, after a refusal for that: the one that it names, else the first. */
async function existingPlayer(failure: unknown, accessToken: string) {
  // Other failures, such as a lost connection, say nothing about an existing player and stay
  // failures.
  if (!(failure instanceof ApiError && failure.status === 409)) return undefined;
  // A failed list counts as an empty one, so that its own error does not take the place of the
  // refusal that the user should see.
  const players = await playerApi.listMine(accessToken).catch(() => []);
  return activePlayerOf(players, existingPlayerIn(failure));
}

type PlayerProfilesProps = {
  session: AuthSession | undefined;
  /** The screen that wants to know who it is for. */
  from: Route | undefined;
};

/** Those that the login has, to choose from, and a form for another one. */
export function PlayerProfiles({ session, from }: PlayerProfilesProps) {
  const router = useRouter();
  const activate = useActivatePlayer();
  const accessToken = session?.accessToken ?? '';
  const profiles = useLoad(playerApi.listMine, accessToken && [accessToken], { failure: 'Unable to load profiles.' });

  /** As the player who has just been chosen. */
  const goOn = () => (from ? popToRoute(router, from) : replaceRoute(router, '/(player)/home'));

  // The first form starts with the player name of the session; the later resets call newPlayerForm
  // without a name and leave the field empty.
  const editor = useEditor(newPlayerForm(session?.playerName), {
    // The result tells the two endings apart: newcomer is set only when a player was created, and
    // stays out when an existing one was taken.
    save: async (form): Promise<{ newcomer?: string }> => {
      try {
        const player = await playerApi.create(toNewPlayer(form), accessToken);
        // Inside the try on purpose or not, a failure here also reaches the catch, although the
        // player has been created. It is thrown on unless it is a 409; if the next attempt is then
        // refused with a 409, the existing player is activated instead.
        await activate(player);
        return { newcomer: player.full_name };
      } catch (failure) {
        const player = await existingPlayer(failure, accessToken);
        // Keeps the first error, rather than one from the search for an existing player.
        if (!player) throw failure;
        await activate(player);
        return {};
      }
    },
    // The form can be filled in without a session, so this is where saving is stopped, before an
    // empty access token could be sent.
    check: () => (session ? undefined : 'Please log in before creating a player profile.'),
    failure: 'Unable to create profile. Please try again.',
    onDone: ({ newcomer }) => (newcomer ? replaceRoute(router, '/setup-complete') : goOn()),
    // Empties the form, so that the details just saved are not offered again, and returns a
    // message only for a created player.
    newsAfterLeaving: ({ newcomer }) => {
      editor.put(newPlayerForm());
      return newcomer && `${newcomer}’s profile has been created.`;
    },
  });
  const { fields, put, giveUp, save, isSaving, error } = editor;
  const [gender, setGender] = useField(fields.gender);
  const [profileType, setProfileType] = useField(fields.profileType);
  // Governs both ways to submit, the card's onSubmit and the button, which must agree.
  const isReady = useEntered(editor, isComplete);

  // Separate from the editor, with its own failure text, but it ends in the same goOn as a 409
  // that found a player.
  const choice = useAction(activate, {
    failure: 'Unable to use this profile.',
    onDone: goOn,
  });

  return (
    <>
      {profiles.isLoading && <StateCard title="Loading profiles" body="Checking linked players and children." />}
      {!profiles.isLoading && profiles.data && profiles.data.length > 0 && (
        <ExistingProfiles
          players={profiles.data}
          activeId={session?.playerId}
          disabled={isSaving}
          onUse={(player) =>
            giveUp(() => {
              // Stands in the callback of giveUp, so the entries are dropped only when giveUp runs
              // it, and before the chosen player is activated.
              put(newPlayerForm());
              return choice.run(player);
            })
          }
        />
      )}
      {/* Who adds a first player can do without. */}
      {from && profiles.error !== undefined && (
        <FailureCard title="Could not load profiles" reason={profiles.error} onRetry={profiles.reload} />
      )}
      <FormCard onSubmit={isReady ? save : undefined}>
        <NameField label="Player name" placeholder="Anaya Sharma" field={fields.fullName} />
        <BirthDateField
          field={fields.dateOfBirth}
          hint="Used to check eligibility for age-based batches and tournaments."
        />
        <ChipField
          required
          label="Gender"
          choices={PLAYER_GENDER_OPTIONS}
          chosen={gender}
          onChoose={setGender}
          hint={openCategoryHint(gender)}
        />
        <ChipField label="Profile type" choices={profileTypes} chosen={profileType} onChoose={setProfileType} />
        <FormError>{error}</FormError>
        <Button tone="grass" icon="arrow-right" disabled={!isReady} loading={isSaving} onPress={save}>
          {profileType === 'child' ? 'Create child profile' : 'Create profile'}
        </Button>
      </FormCard>
    </>
  );
}

/**
 * The const assertion keeps the values as the literals "self" and "child", which the type of
 * profileType demands; plain strings would not fit setProfileType.
 */
const profileTypes = [
  { value: 'self', label: 'Self' },
  { value: 'child', label: 'Child' },
] as const;

type NewPlayerForm = PlayerDetails & {
  /** Only words the button. */
  profileType: 'self' | 'child';
};

const newPlayerForm = (fullName = ''): NewPlayerForm => ({
  fullName,
  dateOfBirth: '',
  gender: undefined,
  profileType: 'self',
});

/**
 * A name of spaces alone is trimmed to nothing and does not count. Boolean is needed because the
 * chain would otherwise yield a string or the gender itself.
 */
const isComplete = ({ fullName, dateOfBirth, gender }: NewPlayerForm) =>
  Boolean(fullName.trim() && isValidDateOfBirth(dateOfBirth) && gender);
