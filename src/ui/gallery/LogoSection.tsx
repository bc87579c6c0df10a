import { LogoMark } from '@/ui/LogoMark';
import { StackRow } from '@/ui/StackRow';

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
