/*
 * Shows the location bar with its optional parts present and left out, side by side where one prop
 * makes the difference. Leaving out `onLocationDetailPress` gives the detail that can't be
 * pressed, and an empty `eyebrow` differs from none, which leaves the bar to its default. Presses
 * end in an alert; no position is looked up.
 */
import { TopLocationBar } from '@/ui/card/TopLocationBar';

import { BellButton } from './BellButton';
import { Sample } from './Sample';
import { type SectionProps } from './sections';

export function LocationBarSection({ alert }: SectionProps) {
  const locate = () => alert.show('Finding your location...');
  // One element serves two samples: React makes a separate instance for each place where it is
  // rendered.
  const bell = <BellButton unreadCount={12} onPress={() => alert.show('Inbox.')} />;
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
      <Sample name="Without an eyebrow, with a bell">
        <TopLocationBar eyebrow="" location="Find your next game" locationDetail="Near you" rightSlot={bell} />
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
          rightSlot={bell}
        />
      </Sample>
    </>
  );
}
