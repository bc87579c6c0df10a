import { Icon } from '@/ui/Icon';
import { NotificationBellIcon } from '@/ui/NotificationBellIcon';
import { colors } from '@/ui/theme';
import { TopLocationBar } from '@/ui/TopLocationBar';

import { Sample } from './Sample';
import { type SectionProps } from './sections';

const actions = (
  <>
    <Icon name="magnify" size={22} color={colors.textSoft} />
    <NotificationBellIcon unreadCount={12} />
  </>
);

export function LocationBarSection({ alert }: SectionProps) {
  const locate = () => alert.show('Finding your location...');
  return (
    <>
      <Sample name="Headline alone, with and without the pin">
        <TopLocationBar location="Baner, Pune" />
        <TopLocationBar location="Baner, Pune" showLocationIcon={false} />
      </Sample>
      <Sample name="With a location that can be pressed, and one that can't">
        <TopLocationBar location="Aarav Iyer" locationDetail="Baner, Pune" onLocationDetailPress={locate} />
        <TopLocationBar location="Aarav Iyer" locationDetail="Baner, Pune" />
      </Sample>
      <Sample name="Without an eyebrow, with actions">
        <TopLocationBar eyebrow="" location="Find your next game" locationDetail="Near you" rightSlot={actions} />
      </Sample>
      <Sample name="A picture, and one that fails to load">
        <TopLocationBar avatarUri="/favicon.ico" location="Aarav Iyer" locationDetail="Baner, Pune" />
        <TopLocationBar avatarUri="data:image/png,broken" location="Aarav Iyer" locationDetail="Baner, Pune" />
      </Sample>
      <Sample name="Long texts">
        <TopLocationBar
          location="Venkata Satyanarayana Raghavendra Subramaniam"
          locationDetail="Somewhere with a very long name, Maharashtra"
          onLocationDetailPress={locate}
          rightSlot={actions}
        />
      </Sample>
    </>
  );
}
