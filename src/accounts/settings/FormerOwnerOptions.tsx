/*
 * Shows a former academy owner what is left to do with the login: register another academy, turn
 * the account into a coach account, or sign out. The last two ask in an alert first, and only its
 * confirming button starts the action. The running state of each action then comes back into its
 * menu entry, as another title and a missing press handler. A failed conversion is told through
 * the caller's callback, not here.
 */
import { StyleSheet, View } from 'react-native';

import { useLogOut } from '@/accounts/shared/useLogOut';
import { useAction } from '@/core/data/useAction';
import { useSessionChange } from '@/core/navigation/useSessionChange';
import { useAuth } from '@/core/session/AuthProvider';
import { showAlert } from '@/platform/alertDialog';
import { Card } from '@/ui/card/Card';
import { MenuSection } from '@/ui/card/MenuSection';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

/** What somebody can go on with whose academy has passed to another owner. */
export function FormerOwnerOptions({ onFailure }: { onFailure: (error: string) => void }) {
  const { becomeIndependentCoach } = useAuth();
  const changeSession = useSessionChange();
  // The work runs inside `changeSession`, which is handed the route to go on with as the result
  // instead of this code navigating by itself.
  const conversion = useAction(
    () =>
      changeSession(async () => {
        // Awaited before the route is returned: if the conversion fails, no route comes out and
        // the failure reaches the action.
        await becomeIndependentCoach();
        return '/(coach)/profile';
      }),
    { failure: 'Unable to change this account to a coach account.', onFailure },
  );
  // Brings its own route and its own failure text, so nothing is passed in.
  const logOut = useLogOut();

  // Pressing the menu entry changes nothing yet. "Cancel" has no handler, so the conversion starts
  // from the second button alone.
  const askToConvert = () =>
    showAlert(
      'Become an independent coach?',
      'Your existing login will become a coach account. No new Kevrando account will be created, and you can complete your coach profile next.',
      [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Become a coach', onPress: () => void conversion.run() },
      ],
    );
  // Built like the question above, with signing out behind the second button.
  const askToLogOut = () =>
    showAlert('Sign out?', 'Your Kevrando account will remain available for future academy invitations.', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Sign out', onPress: () => void logOut.run() },
    ]);

  // While an action runs, its entry has no `onPress`, so the same question can't be opened from it
  // a second time. Registering needs no action and is a plain link.
  return (
    <>
      <Card tone="forest">
        <LabelText>OWNERSHIP TRANSFER COMPLETE</LabelText>
        <HeadingText>Academy access ended</HeadingText>
        <BodyText>The transfer was successful. Your personal Kevrando account remains active.</BodyText>
      </Card>
      <MenuSection
        title="Next steps"
        entries={[
          {
            icon: 'office-building-plus-outline',
            title: 'Register a new academy',
            subtitle: 'Use this same login for a new academy application',
            href: '/register',
          },
          {
            icon: 'whistle-outline',
            title: conversion.isRunning ? 'Changing account...' : 'Become a coach',
            subtitle: 'Use this same login as an independent coach',
            onPress: conversion.isRunning ? undefined : askToConvert,
          },
          {
            icon: 'logout',
            title: logOut.isRunning ? 'Signing out...' : 'Sign out',
            subtitle: 'Keep this account for future invitations',
            onPress: logOut.isRunning ? undefined : askToLogOut,
          },
        ]}
      />
      <View style={styles.divider}>
        <HeadingText look="sectionTitle">ACCOUNT SETTINGS</HeadingText>
        <Text look="cardText" color="muted">
          Manage your personal login and security.
        </Text>
      </View>
    </>
  );
}

/**
 * The divider sets the account settings heading apart from the menu above by a line of the
 * thinnest width that the platform draws.
 */
const styles = StyleSheet.create({
  divider: {
    gap: 2,
    paddingTop: spacing.xl,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
});
