import { useAuth } from '@/core/session/AuthProvider';
import { SignInCard } from '@/ui/loading/SignInCard';
import { AppScreen } from '@/ui/screen/AppScreen';

import { AcademyAnnouncements } from './AcademyAnnouncements';

/** All that an academy has announced, or is about to. */
export function PartnerAnnouncementsScreen() {
  const { academyId, accessToken } = useAuth().session ?? {};
  if (academyId && accessToken) return <AcademyAnnouncements key={academyId} {...{ academyId, accessToken }} />;
  return (
    <AppScreen>
      <SignInCard title="Partner access needed">
        Sign in with an academy staff account to manage announcements.
      </SignInCard>
    </AppScreen>
  );
}
