import { useState } from 'react';
import { View } from 'react-native';

import { sports } from '@/core/domain/sports';
import { SportSelector } from '@/ui/card/SportSelector';
import { ChipField } from '@/ui/form/ChipField';
import { ChoiceGrid } from '@/ui/form/ChoiceGrid';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { RadioRow } from '@/ui/form/RadioRow';
import { ChoiceList } from '@/ui/overlay/ChoiceList';
import { spacing } from '@/ui/theme/theme';

import { Sample } from './Sample';

const filters = [
  { value: 'all', label: 'All' },
  { value: 'pending', label: 'Pending', note: 12 },
  { value: 'approved', label: 'Approved', note: 250 },
  { value: 'rejected', label: 'Rejected' },
];
const days = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'].map((day) => ({ value: day, label: day }));
const batches = ['Juniors', 'Juniors', 'Seniors'].map((label, value) => ({ value, label }));
const venues = { Ground: 'Behind the school, next to the water tower', Hall: 'On the first floor of the club' };
const taught = sports.map(({ id, name, icon }) => ({ value: id as string, label: name, icon }));

export function ChoiceSection() {
  const [filter, setFilter] = useState('pending');
  const [sport, setSport] = useState('TABLE  TENNIS');
  const [chosenDays, setChosenDays] = useState(['Wed']);
  const [chosenSports, setChosenSports] = useState(['cricket', 'football']);
  const [batch, setBatch] = useState(1);
  const [venue, setVenue] = useState('Hall');
  return (
    <>
      <Sample name="One of several, with counts">
        <ChoiceRow choices={filters} chosen={filter} onChoose={setFilter} />
        <ChoiceRow disabled choices={filters} chosen={filter} onChoose={setFilter} />
      </Sample>
      <Sample name="One of a few, all in sight">
        <ChipField required label="Status" choices={filters} chosen={filter} onChoose={setFilter} />
      </Sample>
      <Sample name="A sport, in any of its spellings">
        <SportSelector
          sports={['Football', 'Cricket', 'Table Tennis', 'Athletics']}
          selectedSport={sport}
          onSelect={setSport}
        />
      </Sample>
      <Sample name="Two of one name">
        <ChoiceRow choices={batches} chosen={batch} onChoose={setBatch} />
        <ChipField label="Batch" choices={batches} chosen={batch} onChoose={setBatch} />
        <ChoiceGrid choices={batches} chosen={[batch]} onChange={(chosen) => setBatch(chosen.at(-1) ?? 0)} />
      </Sample>
      <Sample name="Any number, narrow">
        <ChoiceGrid compact choices={days} chosen={chosenDays} onChange={setChosenDays} />
      </Sample>
      <Sample name="Any number, with icons and a note">
        <ChoiceGrid
          choices={taught.map((one) => ({ ...one, note: one.value === chosenSports[0] ? 'Primary' : undefined }))}
          chosen={chosenSports}
          onChange={setChosenSports}
        />
      </Sample>
      <Sample name="One of several, with a sentence each">
        <View role="radiogroup" aria-label="Venue" style={{ gap: spacing.sm }}>
          {Object.entries(venues).map(([name, place]) => (
            <RadioRow key={name} title={name} checked={name === venue} onChoose={() => setVenue(name)}>
              {place}
            </RadioRow>
          ))}
        </View>
      </Sample>
      <Sample name="One of several, one below the other">
        <ChoiceList choices={filters} chosen={[filter]} onChoose={setFilter} />
        <ChoiceList otherIcon="chevron-right" choices={batches} chosen={[batch]} onChoose={setBatch} />
      </Sample>
      <Sample name="Any number, one below the other">
        <ChoiceList
          role="checkbox"
          choices={taught.slice(0, 4)}
          chosen={chosenSports}
          onChoose={(one) =>
            setChosenSports(
              chosenSports.includes(one) ? chosenSports.filter((other) => other !== one) : [...chosenSports, one],
            )
          }
        />
      </Sample>
    </>
  );
}
