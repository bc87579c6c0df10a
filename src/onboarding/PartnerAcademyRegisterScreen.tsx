import { AppScreen } from '@/ui/AppScreen';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { StateCard } from '@/ui/StateCard';

/** Takes the place of the academy application until that is built. */
export const PartnerAcademyRegisterScreen = () => (
  <AppScreen>
    <ScreenHeader embedded title="ACADEMY APPLICATION" />
    <StateCard title="Not here yet" body="Academies can't apply in this version of the app." />
  </AppScreen>
);
