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
  ],
  mother: ['/profile', '/add-player', '/edit-profile', '/edit-profile > Change profile photo'],
  newcomer: ['/profile', '/add-player', '/edit-profile'],
  guardianOfAdult: ['/profile'],
});
