import { BodyText } from '@/ui/text/BodyText';
import { DisplayText } from '@/ui/text/DisplayText';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';
import { Text, type TextProps } from '@/ui/text/Text';

import { Sample } from './Sample';

const examples: Record<NonNullable<TextProps['look']>, string> = {
  hero: 'Your game',
  display: 'Train with the best',
  figure: '₹ 12,500',
  heading: 'Under 12, evening',
  sectionTitle: 'Batches near you',
  cardTitle: 'Deccan All-Sport Academy',
  body: 'Football under floodlights for children from six and for grown-ups who never stopped.',
  cardText: 'Three evenings a week, with a match on every second Saturday.',
  value: 'Mon, Wed, Fri at 18:00',
  caption: 'Updated 3 minutes ago',
  label: 'Next session',
  button: 'Enrol now',
  fieldLabel: 'Date of birth',
  entry: '12 / 05 / 2012',
  chip: 'Badminton',
  action: 'Mark all as read',
};

const long = 'Deccan All-Sport Academy for Football, Cricket and Athletics, Kothrud Ground, Pune, Maharashtra';

export const TextSection = () => (
  <>
    {Object.entries(examples).map(([look, example]) => (
      <Sample key={look} name={look}>
        <Text look={look as TextProps['look']}>{example}</Text>
      </Sample>
    ))}
    <Sample name="In other colours, within one text too, and as it comes">
      <Text look="caption" color="danger">
        Cancelled
      </Text>
      <Text look="cardText">
        Paid on time, <Text color="lime">as always</Text>
      </Text>
      <Text>Without a look</Text>
    </Sample>
    <Sample name="Display, heading, body, label">
      <DisplayText>Train with the best</DisplayText>
      <HeadingText>Under 12, evening</HeadingText>
      <HeadingText look="sectionTitle">A smaller heading</HeadingText>
      <BodyText>Football under floodlights for children from six and for grown-ups who never stopped.</BodyText>
      <LabelText>Next session</LabelText>
    </Sample>
    <Sample name="Long: free, at most two lines, one line">
      <DisplayText>{long}</DisplayText>
      <HeadingText numberOfLines={2}>{long}</HeadingText>
      <LabelText numberOfLines={1}>{long}</LabelText>
    </Sample>
  </>
);
