import { type ScreensIn } from '@e2e/phone/tour';

export const player: ScreensIn = () => ({
  guardian: [
    '/add-minor',
    '/add-minor > LINK PROFILE',
    '/add-minor > Upload minor photo',
    '/add-player',
    '/edit-profile',
    '/edit-profile > DELETE PLAYER PROFILE',
  ],
  mother: ['/add-player', '/edit-profile', '/edit-profile > Change profile photo'],
  newcomer: ['/add-player', '/edit-profile'],
});
