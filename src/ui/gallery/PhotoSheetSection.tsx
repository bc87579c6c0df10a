/*
 * Opens the sheet for a profile photo with different contents and lists in the sample's title what
 * was chosen, in order and with repeats. One sheet is mounted for all buttons: `shown` picks its
 * props and `isOpen` shows it. A choice is only recorded here; the sheet goes when it calls
 * `onClose`.
 */
import { type ComponentProps, useState } from 'react';

import { Button } from '@/ui/button/Button';
import { ProfilePhotoActionSheet } from '@/ui/overlay/ProfilePhotoActionSheet';

import { broken, photo } from './pictures';
import { Sample } from './Sample';

type Sheet = Partial<ComponentProps<typeof ProfilePhotoActionSheet>>;

const sheets: Record<string, Sheet> = {
  'With a photo': { photoUri: photo, profileName: 'Asha Rao' },
  'Without a photo or a name': {},
  'With a photo that fails, and a long name': {
    photoUri: broken,
    profileName: 'Venkata Satyanarayana Raghavendra Subramaniam',
  },
  'While the photo is deleted': { photoUri: photo, profileName: 'Asha Rao', isWorking: true },
};

export function PhotoSheetSection() {
  // Separate from `isOpen` and not reset on closing, so the sheet keeps its contents while it goes
  // away.
  const [shown, setShown] = useState('');
  const [isOpen, setIsOpen] = useState(false);
  const [choices, setChoices] = useState<string[]>([]);
  const choose = (name: string) => () => setChoices((former) => [...former, name]);
  return (
    <Sample name={`Chosen: ${choices.join(', ') || 'nothing yet'}`}>
      {Object.keys(sheets).map((name) => (
        <Button
          key={name}
          tone="ghost"
          onPress={() => {
            setShown(name);
            setIsOpen(true);
          }}
        >
          {name}
        </Button>
      ))}
      <ProfilePhotoActionSheet
        {...sheets[shown]}
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        onTakePhoto={choose('take')}
        onChoosePhoto={choose('choose')}
        onDeletePhoto={choose('delete')}
      />
    </Sample>
  );
}
