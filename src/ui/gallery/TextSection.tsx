import { BodyText } from '@/ui/text/BodyText';
import { DisplayText } from '@/ui/text/DisplayText';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';

import { Sample } from './Sample';

const long = 'Deccan All-Sport Academy for Football, Cricket and Athletics, Kothrud Ground, Pune, Maharashtra';

export const TextSection = () => (
  <>
    <Sample name="Display, heading, body, label">
      <DisplayText>Train with the best</DisplayText>
      <HeadingText>Under 12, evening</HeadingText>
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
