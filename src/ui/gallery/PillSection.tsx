/*
 * Shows pills, active or not, and tags in each listed tone, with and without an icon. One label is
 * far too long for a line, to show how a pill copes.
 */
import { Pill } from '@/ui/card/Pill';
import { StackRow } from '@/ui/card/StackRow';
import { Tag, type TagTone } from '@/ui/card/Tag';

import { Sample } from './Sample';

/**
 * The type rejects unknown tones but doesn't notice a missing one, so a new tone has to be added
 * here by hand.
 */
const tones: TagTone[] = ['neutral', 'accent', 'lime', 'warning', 'due', 'danger', 'alarm', 'info', 'glass'];

export const PillSection = () => (
  <>
    <Sample name="Pills, with an icon and a long label too">
      <StackRow>
        <Pill>Female</Pill>
        <Pill active>Minor</Pill>
      </StackRow>
      <Pill icon="shield-check-outline">Verified</Pill>
      <Pill active icon="shield-check-outline">
        Verified by the academy, the federation and the district sports officer of Pune
      </Pill>
    </Sample>
    <Sample name="Tags: what kind something is, or how it stands">
      {tones.map((tone) => (
        <StackRow key={tone}>
          <Tag tone={tone}>{tone}</Tag>
          <Tag tone={tone} icon="star">
            {tone}
          </Tag>
        </StackRow>
      ))}
    </Sample>
  </>
);
