/*
 * Deletes one player profile after asking for the password in a dialog; the login itself stays.
 * Once the deletion succeeds, the dialog closes, the new list of players is stored, and a session
 * that was on the deleted player moves to the first of that list. Only then does an alert tell the
 * outcome, and its button leaves the screen. A failure keeps the dialog open and shows the error
 * in it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type PlayerProfile } from '@/core/api/records/player';
import { useAction } from '@/core/data/useAction';
import { appSession } from '@/core/session/appSession';
import { useAuth } from '@/core/session/AuthProvider';
import { showAlert } from '@/platform/alertDialog';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { FormError } from '@/ui/form/FormError';
import { PasswordField } from '@/ui/form/PasswordField';
import { DialogCard } from '@/ui/overlay/DialogCard';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';
import { colors, spacing } from '@/ui/theme/theme';

import { deleteProfile } from './deleteProfile';

type DeleteProfileCardProps = {
  player: PlayerProfile;
  /** The other profile of the login itself, with which it goes on. */
  successor?: PlayerProfile;
  accessToken: string;
  /** The players of the login, and the way to bring them up to date. */
  profiles: { data?: PlayerProfile[]; put: (players: PlayerProfile[]) => void };
  /**
   * Called by the Done button of the alert, so the user has seen the outcome before the screen
   * goes.
   */
  leave: () => void;
};

/** For a player without a login, who is nobody's but the guardian's to delete, or for one of two that a login has itself. */
export function DeleteProfileCard({ player, successor, accessToken, profiles, leave }: DeleteProfileCardProps) {
  const { setActivePlayer } = useAuth();
  const [isAsking, setIsAsking] = useState(false);
  // Held here and not in the dialog, so it is still there after a failed try. Closing the dialog
  // wipes it.
  const [password, setPassword] = useState('');

  const deletion = useAction(
    async () => {
      // The answer is split in two: players is the list to store from now on, and the rest holds
      // the title and message for the alert. A list that hasn't loaded is passed as empty.
      const { players, ...end } = await deleteProfile(player, profiles.data ?? [], password, accessToken);
      // Reached only if the deletion succeeded, since a failure throws in the line before and
      // leaves the dialog, the list and the session as they were.
      setIsAsking(false);
      // Stored before the session moves, so the player that becomes active is already the first of
      // the stored list. The check that follows reads the session at that moment through getState,
      // not the one from the render in which the deletion began.
      profiles.put(players);
      // Also for who has left this screen: the app can't go on with a player who is gone.
      if (appSession.getState().session?.playerId === player.id) await setActivePlayer(players[0], accessToken);
      return end;
    },
    {
      // Seven characters bring this complaint; eight pass, and whether the password is the right
      // one is left to deleteProfile.
      check: () => (password.length < 8 ? 'Enter your current Kevrando password.' : undefined),
      failure: 'Unable to delete this player profile.',
      // The title is renamed because the component has a title of its own, the question that heads
      // the dialog.
      onDone: ({ title: outcome, message }) => showAlert(outcome, message, [{ text: 'Done', onPress: leave }]),
      newsAfterLeaving: ({ message }) => message,
    },
  );
  const { isRunning, error, say, run } = deletion;

  // Does nothing while the deletion runs, so the dialog can't disappear before its outcome is
  // known. Otherwise it also wipes the password and the error, and the dialog opens empty the next
  // time.
  const close = () => {
    if (isRunning) return;
    setIsAsking(false);
    setPassword('');
    say();
  };

  // Used twice, as the heading that is seen and as the name that a screen reader gives the dialog,
  // so the two stay alike.
  const title = `Delete ${player.full_name}'s profile?`;
  return (
    <Card style={styles.card}>
      <HeadingText look="sectionTitle">Delete player profile</HeadingText>
      <BodyText>
        Permanently remove this {successor ? '' : 'managed '}profile and its personal data. Payment, attendance, and
        tournament records may be anonymized and retained.
        {successor && ` Your login stays, with the profile of ${successor.full_name}.`}
      </BodyText>
      <Button tone="danger" icon="delete-outline" onPress={() => setIsAsking(true)}>
        DELETE PLAYER PROFILE
      </Button>
      <DialogCard aria-label={title} closeLabel="Close delete profile dialog" visible={isAsking} onClose={close}>
        <HeadingText>{title}</HeadingText>
        <BodyText>This is permanent and cannot be undone.</BodyText>
        <BodyText>
          Plans end, without money back, and requests to pay in cash are withdrawn. Places in tournaments that haven’t
          begun are given up, and the fees that you have paid for them come back.
        </BodyText>
        <PasswordField
          label="Current password"
          aria-label="Current Kevrando password"
          placeholder="Enter your Kevrando password"
          autoComplete="current-password"
          editable={!isRunning}
          value={password}
          onChangeText={setPassword}
        />
        <FormError>{error}</FormError>
        <View style={styles.answers}>
          <Button tone="danger" loading={isRunning} loadingLabel="Deleting..." onPress={run}>
            Delete permanently
          </Button>
          <Button tone="ghost" disabled={isRunning} onPress={close}>
            Cancel
          </Button>
        </View>
      </DialogCard>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, borderColor: colors.danger },
  answers: { gap: spacing.sm },
});
