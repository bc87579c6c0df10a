/*
 * Lists the account screens that a tour visits in each edition, grouped by who is signed in. An
 * entry is a path, in some cases followed by ' > ' and a label found on that screen.
 */
import { playerId } from '@backend/seed/players';
import { type ScreensIn } from '@e2e/phone/tour';

/**
 * A function, since the paths of the mails come with its argument. Each mail adds one screen for
 * the visitor; without mails only the bare claim page is left.
 */
export const player: ScreensIn = ({ mails }) => ({
  visitor: ['/adult-account-claim', ...mails.map(({ path }) => path)],
  guardian: [
    '/profile > Edit profile picture',
    '/add-minor',
    '/add-minor > LINK PROFILE',
    '/add-minor > Upload minor photo',
    '/add-player',
    '/edit-profile',
    '/edit-profile > DELETE PLAYER PROFILE',
    '/account-settings',
    '/account-settings > Full name',
    '/delete-account',
  ],
  mother: ['/profile', '/add-player', '/edit-profile', '/edit-profile > Change profile photo'],
  newcomer: ['/profile', '/add-player', '/edit-profile', '/account-settings?verify=email'],
  guardianOfAdult: [
    '/profile',
    `/player-account-handover?playerId=${playerId('Jacob Varghese')}`,
    `/player-account-handover?playerId=${playerId('Anna Varghese')}`,
  ],
});

export const partner: ScreensIn = () => ({
  visitor: ['/adult-account-claim'],
  owner: ['/account-settings', '/account-settings > Change Mobile number', '/delete-account'],
  formerOwner: ['/account-settings'],
});
