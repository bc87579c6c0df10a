import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PhotoField } from '@/accounts/shared/PhotoField';
import { deletePlayerPhoto, savePlayerPhoto } from '@/accounts/shared/playerPhoto';
import { ApiError } from '@/core/api/client';
import { playerApi } from '@/core/api/playerApi';
import { type PlayerProfile } from '@/core/api/records/player';
import { useAction } from '@/core/data/useAction';
import { useEditor } from '@/core/data/useEditor';
import { useField } from '@/core/data/useFields';
import { pickProfilePhoto } from '@/core/device/pickPhoto';
import { usePlayerPhoto } from '@/core/device/usePlayerPhoto';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { usePress } from '@/ui/button/usePress';
import { getInitials } from '@/ui/card/initials';
import { EmailField, NameField, PhoneField } from '@/ui/form/contactFields';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FormField } from '@/ui/form/FormField';
import { GenderSelect } from '@/ui/form/GenderSelect';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { DeleteProfileCard } from './DeleteProfileCard';
import { profileComplaint, type ProfileForm, profileFormOf, toPlayerChanges } from './profileForm';

type ProfileEditorProps = {
  header: ReactNode;
  player: PlayerProfile;
  accessToken: string;
  /** The players of the login, and the way to bring them up to date. */
  profiles: { data?: PlayerProfile[]; put: (players: PlayerProfile[]) => void };
  leave: () => void;
};

export function ProfileEditor({ header, player, accessToken, profiles, leave }: ProfileEditorProps) {
  const { updateActivePlayer } = useAuth();
  const { id, has_login: hasLogin } = player;
  const devicePhoto = usePlayerPhoto(id);
  /** Who has taken over another profile is two players, and may part with either. */
  const successor = hasLogin ? profiles.data?.find((one) => one.id !== id && one.has_login) : undefined;

  const keep = async (changed: PlayerProfile) => {
    profiles.put((profiles.data ?? []).map((one) => (one.id === id ? changed : one)));
    await updateActivePlayer(changed, accessToken);
  };
  const saveForm = async ({ photo: chosen }: ProfileForm) => {
    // Another phone may have changed what this one hasn't.
    const newest = (await playerApi.listMine(accessToken)).find((one) => one.id === id) ?? player;
    const stored = { ...profileFormOf(newest), photo: undefined };
    const merged = mergedWith(stored);
    const complaint = profileComplaint(merged, hasLogin);
    if (complaint) {
      takeUp(stored);
      throw new ApiError(complaint, 409);
    }
    const saved = await playerApi.update(id, toPlayerChanges(merged, hasLogin), accessToken);
    await keep(saved);
    if (!chosen) return;
    // Should this fail, the photo alone is still to be saved.
    put(profileFormOf(saved));
    await keep((await savePlayerPhoto(saved, chosen, accessToken)).player);
  };
  const editor = useEditor<ProfileForm, [], void>(
    { ...profileFormOf(player), photo: undefined },
    {
      save: saveForm,
      check: (form) => profileComplaint(form, hasLogin),
      failure: 'Unable to save profile changes.',
      onDone: leave,
    },
  );
  const { fields, put, takeUp, mergedWith, giveUp, isSaving } = editor;
  const [fullName] = useField(fields.fullName);
  const [gender, setGender] = useField(fields.gender);
  const [photo, setPhoto] = useField(fields.photo);

  const removal = useAction(
    async () => {
      const { player: faceless } = await deletePlayerPhoto(player, accessToken);
      setPhoto(undefined);
      await keep(faceless);
    },
    { failure: 'Unable to delete profile photo.' },
  );
  const refresh = useAction(
    async () => {
      const players = await playerApi.listMine(accessToken);
      profiles.put(players);
      const newest = players.find((one) => one.id === id);
      if (newest) put(profileFormOf(newest));
    },
    { failure: 'Unable to load profile.', failsQuietly: true },
  );

  const actions = [editor, removal, refresh];
  /** The message line belongs to what was pressed last. */
  const afresh = (act: () => unknown) => () => {
    for (const { say } of actions) say();
    return act();
  };
  const save = () => {
    // The form takes its own message away by itself, so that the same one is read out each time.
    for (const { say } of [removal, refresh]) say();
    return editor.save();
  };
  const isBusy = removal.isRunning || refresh.isRunning;
  const askSupport = usePress({ href: { pathname: '/help-support', params: { from: '/edit-profile' } } });

  return (
    <View style={styles.screen}>
      <AppScreen
        header={header}
        onRefresh={isSaving ? undefined : () => giveUp(afresh(refresh.run))}
        refreshing={refresh.isRunning}
      >
        <FormCard onSubmit={isBusy ? undefined : save}>
          <View style={styles.portrait}>
            <PhotoField
              aria-label="Change profile photo"
              photos={[photo?.uri, player.profile_image_url, devicePhoto]}
              profileName={fullName || player.full_name}
              isWorking={removal.isRunning}
              disabled={isSaving}
              pick={(source) => {
                for (const { say } of actions) say();
                return pickProfilePhoto(source);
              }}
              onPick={setPhoto}
              onDelete={afresh(removal.run)}
            >
              <Text look="hero">{getInitials(fullName || player.full_name)}</Text>
            </PhotoField>
            <Text look="caption">Tap to change photo</Text>
          </View>
          <NameField placeholder="Enter your full name" field={fields.fullName} />
          {hasLogin && (
            <>
              <EmailField required={false} field={fields.email} />
              <PhoneField required={false} label="Phone number" field={fields.phone} />
            </>
          )}
          <GenderSelect value={gender} onChange={setGender} />
          <View style={styles.birth}>
            <FormField
              label="Date of birth"
              icon="calendar-outline"
              editable={false}
              value={player.date_of_birth ?? 'Not recorded'}
              rightSlot={<Icon name="lock-outline" size={18} color={colors.muted} style={styles.lock} />}
            />
            <DimmingPressable role="link" hitSlop={spacing.sm} onPress={askSupport}>
              <Text look="caption">
                Date of birth affects age eligibility.{' '}
                <Text color="lime">Contact Kevrando Support to request an audited correction.</Text>
              </Text>
            </DimmingPressable>
          </View>
        </FormCard>
        {(!hasLogin || successor) && (
          <DeleteProfileCard
            player={player}
            successor={successor}
            accessToken={accessToken}
            profiles={profiles}
            leave={leave}
          />
        )}
      </AppScreen>
      <ActionBar>
        <View style={styles.actions}>
          <FormError>{actions.find(({ error }) => error !== undefined)?.error}</FormError>
          <Button icon="check" disabled={isBusy} loading={isSaving} loadingLabel="SAVING..." onPress={save}>
            SAVE CHANGES
          </Button>
        </View>
      </ActionBar>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  portrait: { alignItems: 'center', gap: spacing.lg },
  birth: { gap: spacing.sm },
  lock: { alignSelf: 'center', marginHorizontal: spacing.lg },
  actions: { gap: spacing.sm },
});
