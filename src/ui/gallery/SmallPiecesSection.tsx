import { useState } from 'react';

import { SportSelector } from '@/ui/SportSelector';

import { Sample } from './Sample';

export function SmallPiecesSection() {
  const [sport, setSport] = useState('table_tennis');
  return (
    <Sample name="Sport selector">
      <SportSelector
        sports={['Football', 'Table Tennis', 'martial-arts', 'Athletics']}
        selectedSport={sport}
        onSelect={setSport}
      />
    </Sample>
  );
}
