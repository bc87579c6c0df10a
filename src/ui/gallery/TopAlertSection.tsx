import { Button } from '@/ui/button/Button';

import { Sample } from './Sample';
import { type SectionProps } from './sections';

const long =
  'The tournament could not be published: the registration closes before it opens, and the venue has no address yet.';

export const TopAlertSection = ({ alert }: SectionProps) => (
  <Sample name="It slides in from the top, and leaves by itself or when it is swiped up">
    <Button tone="ghost" onPress={() => alert.show('Attendance saved.')}>
      Success
    </Button>
    <Button
      tone="ghost"
      onPress={() => alert.show('Request withdrawn', { body: 'The academy will no longer review this request.' })}
    >
      Body in place of the title
    </Button>
    <Button tone="ghost" onPress={() => alert.showError(long, { duration: 6000 })}>
      Error, for six seconds
    </Button>
  </Sample>
);
