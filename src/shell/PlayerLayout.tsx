import { KevrandoTabs } from './KevrandoTabs';

export const PlayerLayout = () => <KevrandoTabs variant="player" />;
