import { NotificationBellIcon } from '@/ui/NotificationBellIcon';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { TopLocationBar } from '@/ui/TopLocationBar';

import { Sample } from './Sample';

const nothing = () => undefined;

export const HeaderSection = () => (
  <>
    <Sample name="With everything">
      <ScreenHeader
        embedded
        title="ATTENDANCE"
        subtitle="Tuesday, 22 December"
        onBack={nothing}
        rightSlot={<NotificationBellIcon unreadCount={3} />}
      />
    </Sample>
    <Sample name="Long texts, without a way back">
      <ScreenHeader
        embedded
        title="TRAINING PLANS AND TOURNAMENTS OF THE ACADEMY"
        subtitle="Deccan All-Sport Academy for Football, Cricket and Athletics, Kothrud Ground, Pune"
        subtitleNumberOfLines={2}
      />
    </Sample>
    <Sample name="Location bars">
      <TopLocationBar location="AARAV IYER" locationDetail="Baner, Pune" onLocationDetailPress={nothing} />
      <TopLocationBar
        eyebrow=""
        location="VENKATA SATYANARAYANA RAGHAVENDRA SUBRAMANIAM"
        locationDetail="Somewhere with a very long name, Maharashtra"
        rightSlot={<NotificationBellIcon unreadCount={12} />}
      />
      <TopLocationBar location="AARAV IYER" showLocationIcon={false} />
    </Sample>
  </>
);
