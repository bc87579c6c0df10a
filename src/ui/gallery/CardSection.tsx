import { Card } from '@/ui/card/Card';
import { PressableCard } from '@/ui/card/PressableCard';
import { SectionCard } from '@/ui/card/SectionCard';
import { StackRow } from '@/ui/card/StackRow';
import { BodyText } from '@/ui/text/BodyText';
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
    <Sample name="With a heading">
      <SectionCard icon="whistle-outline" title="Coach">
        <BodyText>Vikram Salunkhe</BodyText>
      </SectionCard>
    </Sample>
    <Sample name="One that is a button">
      <PressableCard onPress={() => alert.show('Opened.')}>
        <BodyText>Under 12, evening</BodyText>
      </PressableCard>
    </Sample>
  </>
);
