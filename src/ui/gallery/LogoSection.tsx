/*
 * Shows the logo mark with its default frame, without it, and without it at size 86.
 */
import { StackRow } from '@/ui/card/StackRow';
import { LogoMark } from '@/ui/text/LogoMark';

import { Sample } from './Sample';

export const LogoSection = () => (
  <Sample name="Framed, not framed, large">
    <StackRow>
      <LogoMark />
      <LogoMark framed={false} />
      <LogoMark framed={false} size={86} />
    </StackRow>
  </Sample>
);
