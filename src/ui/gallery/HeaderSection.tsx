import { Pressable, StyleSheet } from 'react-native';

import { NotificationBellIcon } from '@/ui/NotificationBellIcon';
import { ScreenHeader } from '@/ui/ScreenHeader';

import { Sample } from './Sample';
import { type SectionProps } from './sections';

const academy = 'Deccan All-Sport Academy for Football, Cricket and Athletics, Kothrud Ground, Pune';

export function HeaderSection({ alert }: SectionProps) {
  const goBack = () => alert.show('Back.');
  const bell = (
    <Pressable role="button" aria-label="Notifications" onPress={() => alert.show('Inbox.')} style={styles.bell}>
      <NotificationBellIcon unreadCount={3} />
    </Pressable>
  );
  return (
    <>
      <Sample name="With everything">
        <ScreenHeader
          embedded
          title="ATTENDANCE"
          subtitle="Tuesday, 22 December"
          onBack={goBack}
          backLabel="Back to the dashboard"
          rightSlot={bell}
        />
      </Sample>
      <Sample name="A title alone">
        <ScreenHeader embedded title="TRAINING PLANS" />
      </Sample>
      <Sample name="Long texts">
        <ScreenHeader embedded title="TOURNAMENTS OF THE ACADEMY" subtitle={academy} onBack={goBack} rightSlot={bell} />
      </Sample>
      <Sample name="A subtitle of two lines">
        <ScreenHeader embedded title="REVIEWS" subtitle={academy} subtitleNumberOfLines={2} onBack={goBack} />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  bell: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});
