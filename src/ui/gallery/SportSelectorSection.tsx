import { useState } from 'react';

import { SportSelector } from '@/ui/card/SportSelector';

import { Sample } from './Sample';

export function SportSelectorSection() {
  const [sport, setSport] = useState('table_tennis');
  return (
    <Sample name={`Selected: ${sport}`}>
      <SportSelector
        sports={['Football', 'Table Tennis', 'martial-arts', 'Athletics', 'Cricket']}
        selectedSport={sport}
        onSelect={setSport}
      />
    </Sample>
  );
}
