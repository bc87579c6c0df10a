import { type ScreensIn } from '@e2e/phone/tour';

export const player: ScreensIn = () => ({
  visitor: ['/welcome', '/sign-in', '/register', '/forgot-password', '/privacy-policy', '/terms-and-conditions'],
  guardian: ['/player-legal', '/setup-complete', '/privacy-policy', '/terms-and-conditions'],
});

export const partner: ScreensIn = () => ({
  visitor: ['/welcome', '/sign-in', '/register', '/register?role=coach'],
  owner: [
    '/register?mode=edit&step=1',
    '/register?mode=edit&step=1 > Step 3: Sports',
    '/register?mode=edit&step=1 > Step 4: Location',
    '/register?mode=edit&step=1 > Step 5: License',
  ],
  rejectedOwner: ['/register?mode=edit&step=1'],
  formerOwner: ['/register?step=4'],
});
