import { useState } from 'react';

import { ProfileAvatar } from '@/ui/ProfileAvatar';
import { SportSelector } from '@/ui/SportSelector';
import { StackRow } from '@/ui/StackRow';

import { Sample } from './Sample';

export function SmallPiecesSection() {
  const [sport, setSport] = useState('table_tennis');
  return (
    <>
      <Sample name="Sport selector">
        <SportSelector
          sports={['Football', 'Table Tennis', 'martial-arts', 'Athletics']}
          selectedSport={sport}
          onSelect={setSport}
        />
      </Sample>
      <Sample name="Avatars">
        <StackRow>
          <ProfileAvatar name="Meera Iyer" />
          <ProfileAvatar size={68} name="Venkata Subramaniam" profileImageUrl="data:image/png,broken" />
        </StackRow>
      </Sample>
    </>
  );
}
