import { useState } from 'react';
import { Pressable } from 'react-native';

import { BodyText } from '@/ui/BodyText';
import { Card } from '@/ui/Card';
import { LogoMark } from '@/ui/LogoMark';
import { NotificationBellIcon } from '@/ui/NotificationBellIcon';
import { Pill } from '@/ui/Pill';
import { ProfileAvatar } from '@/ui/ProfileAvatar';
import { SportSelector } from '@/ui/SportSelector';
import { StackRow } from '@/ui/StackRow';
import { colors } from '@/ui/theme';

import { Sample } from './Sample';

const counts = [0, 1, 9, 10, 99, 100, 250];
const tones = ['default', 'soft', 'warm', 'forest', 'lime'] as const;

export function SmallPiecesSection() {
  const [choice, setChoice] = useState('Female');
  const [sport, setSport] = useState('table_tennis');
  return (
    <>
      <Sample name="Cards">
        {tones.map((tone) => (
          <Card key={tone} tone={tone}>
            <BodyText style={tone === 'lime' && { color: colors.black }}>{tone}</BodyText>
          </Card>
        ))}
      </Sample>
      <Sample name={`Bells with ${counts.join(', ')}`}>
        <StackRow style={{ gap: 30, paddingVertical: 20 }}>
          {counts.map((count) => (
            <NotificationBellIcon key={count} unreadCount={count} />
          ))}
        </StackRow>
      </Sample>
      <Sample name="Pills">
        <StackRow>
          {['Female', 'Male', 'Other'].map((label) => (
            <Pressable key={label} role="radio" aria-checked={label === choice} onPress={() => setChoice(label)}>
              <Pill active={label === choice} icon="account-outline">
                {label}
              </Pill>
            </Pressable>
          ))}
        </StackRow>
      </Sample>
      <Sample name="Sport selector">
        <SportSelector
          sports={['Football', 'Table Tennis', 'martial-arts', 'Athletics']}
          selectedSport={sport}
          onSelect={setSport}
        />
      </Sample>
      <Sample name="Logos and avatars">
        <StackRow>
          <LogoMark />
          <LogoMark framed={false} />
          <ProfileAvatar name="Meera Iyer" />
          <ProfileAvatar size={68} name="Venkata Subramaniam" profileImageUrl="http://localhost/nothing.jpg" />
        </StackRow>
      </Sample>
    </>
  );
}
