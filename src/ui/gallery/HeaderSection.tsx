/*
 * Shows the screen header from a bare title up to one with every slot filled, and with texts too
 * long for one line. Nothing here navigates: back, the bell and the options of the menu just show
 * an alert, which proves that the press arrived. The menu is the one part with state, opened by
 * the button in the header's right slot.
 */
import { useState } from 'react';

import { IconButton } from '@/ui/button/IconButton';
import { OptionsMenu } from '@/ui/overlay/OptionsMenu';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { BellButton } from './BellButton';
import { Sample } from './Sample';
import { type SectionProps } from './sections';

/**
 * Long enough to overflow a phone's width; two samples share it, so that they differ in the number
 * of lines they allow.
 */
const academy = 'Deccan All-Sport Academy for Football, Cricket and Athletics, Kothrud Ground, Pune';

export function HeaderSection({ alert }: SectionProps) {
  // The menu doesn't open or close itself: the button sets this, and `onClose` has to clear it
  // again.
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const goBack = () => alert.show('Back.');
  // A function rather than an element, since the samples need different counts: 3 for the usual
  // case, 250 for a wide one.
  const bell = (unreadCount: number) => <BellButton unreadCount={unreadCount} onPress={() => alert.show('Inbox.')} />;
  return (
    <>
      <Sample name="With everything">
        <ScreenHeader
          title="ATTENDANCE"
          subtitle="Tuesday, 22 December"
          onBack={goBack}
          backLabel="Back to the dashboard"
          rightSlot={bell(3)}
        />
      </Sample>
      <Sample name="A title alone">
        <ScreenHeader title="TRAINING PLANS" />
      </Sample>
      <Sample name="With a menu">
        <ScreenHeader
          title="ACADEMY"
          onBack={goBack}
          rightSlot={<IconButton icon="dots-vertical" label="Options" onPress={() => setIsMenuOpen(true)} />}
        />
        <OptionsMenu
          visible={isMenuOpen}
          closeLabel="Close options"
          options={[
            { icon: 'star-outline', label: 'Reviews', onPress: () => alert.show('Reviews.') },
            { icon: 'star-plus-outline', label: 'Rate academy', disabled: true, onPress: () => alert.show('Rating.') },
          ]}
          onClose={() => setIsMenuOpen(false)}
        />
      </Sample>
      <Sample name="Long texts">
        <ScreenHeader title="TOURNAMENTS OF THE ACADEMY" subtitle={academy} onBack={goBack} rightSlot={bell(250)} />
      </Sample>
      <Sample name="A subtitle of two lines">
        <ScreenHeader title="REVIEWS" subtitle={academy} subtitleNumberOfLines={2} onBack={goBack} />
      </Sample>
    </>
  );
}
