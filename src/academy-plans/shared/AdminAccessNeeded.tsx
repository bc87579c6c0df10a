import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';

/** In place of a screen that only managers use. */
export const AdminAccessNeeded = ({ toManage }: { toManage: string }) => (
  <AppScreen>
    <StateCard
      icon="shield-lock-outline"
      title="Admin access needed"
      body={`Only academy owners and Academy Admin + Coach members can manage ${toManage}.`}
    />
  </AppScreen>
);
