import { KevrandoTabs } from './KevrandoTabs';

export const CoachLayout = () => <KevrandoTabs variant="coach" />;
