import { Pill } from '@/ui/card/Pill';
import { StackRow } from '@/ui/card/StackRow';
import { Tag, type TagLook } from '@/ui/card/Tag';

import { Sample } from './Sample';

const looks: TagLook[] = ['neutral', 'accent', 'lime', 'warning', 'danger', 'info', 'glass'];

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
      {looks.map((look) => (
        <StackRow key={look}>
          <Tag look={look}>{look}</Tag>
          <Tag look={look} icon="star">
            {look}
          </Tag>
        </StackRow>
      ))}
    </Sample>
  </>
);
