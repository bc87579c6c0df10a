import { Card } from '@/ui/card/Card';
import { Figures } from '@/ui/card/Figures';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { PressableCard } from '@/ui/card/PressableCard';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { RuledList } from '@/ui/card/RuledList';
import { SectionCard } from '@/ui/card/SectionCard';
import { StackRow } from '@/ui/card/StackRow';
import { Tag } from '@/ui/card/Tag';
import { BodyText } from '@/ui/text/BodyText';
import { CountedTitle } from '@/ui/text/CountedTitle';
import { Icon } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

import { Sample } from './Sample';
import { type SectionProps } from './sections';

const tones = ['default', 'soft', 'warm', 'forest', 'lime'] as const;

export const CardSection = ({ alert }: SectionProps) => (
  <>
    <Sample name="Tones, each with a row of things inside">
      {tones.map((tone) => {
        const color = tone === 'lime' ? colors.black : colors.textSoft;
        return (
          <Card key={tone} tone={tone}>
            <BodyText style={{ color }}>{tone}</BodyText>
            <StackRow>
              <Icon name="calendar-blank-outline" size={16} color={color} />
              <Icon name="account-group-outline" size={16} color={color} />
              <Icon name="map-marker-outline" size={16} color={color} />
            </StackRow>
          </Card>
        );
      })}
    </Sample>
    <Sample name="Sums under the title of a list, before and after they are known">
      <CountedTitle count="7 players">Under 12, evening</CountedTitle>
      <Figures
        figures={[
          { label: 'Present', value: 5, color: 'lime', icon: 'account-check-outline' },
          { label: 'Absent', value: 2 },
          { label: 'Corrections', value: undefined, color: 'warning' },
        ]}
      />
    </Sample>
    <Sample name="With a heading">
      <SectionCard icon="whistle-outline" title="Coach">
        <BodyText>Vikram Salunkhe</BodyText>
      </SectionCard>
    </Sample>
    <Sample name="One that is a button, with a row in it">
      <PressableCard onPress={() => alert.show('Opened.')}>
        <ItemRow
          lead={<IconTile icon="soccer" />}
          title="Under 12, evening"
          subtitle="Mon, Wed, Fri • 5:00 PM - 6:15 PM"
          note={<Tag tone="accent">Open</Tag>}
        >
          <Icon name="chevron-right" size={22} color={colors.muted} />
        </ItemRow>
      </PressableCard>
    </Sample>
    <Sample name="Rows of people, the second with long texts">
      <Card>
        <RuledList>
          <ItemRow lead={<ProfileAvatar name="Zoya Sheikh" size={42} />} title="Zoya Sheikh" subtitle="Captain" />
          <ItemRow
            lead={<ProfileAvatar name="Venkata Subramaniam" size={42} />}
            label="SUBSTITUTE"
            title="Venkata Satyanarayana Raghavendra Subramaniam"
            subtitle="Joined the team after the first match of the season, and plays where somebody is missing"
          >
            <Tag tone="warning">Pending</Tag>
          </ItemRow>
        </RuledList>
      </Card>
    </Sample>
  </>
);
