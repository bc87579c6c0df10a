import { type ScreensIn } from '@e2e/phone/tour';

export const player: ScreensIn = () => ({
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
  guardianOfAdult: ['/profile'],
});

export const partner: ScreensIn = () => ({
  owner: ['/account-settings', '/account-settings > Change Mobile number', '/delete-account'],
  formerOwner: ['/account-settings'],
});
