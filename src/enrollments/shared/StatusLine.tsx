import { type ComponentProps } from 'react';
import { View } from 'react-native';

import { Tag } from '@/ui/card/Tag';
import { spacing } from '@/ui/theme/theme';

/** How a plan or a registration stands. Beside the name of it there is no room for every status. */
export const StatusLine = (tag: ComponentProps<typeof Tag>) => (
  <View style={{ paddingTop: spacing.xs }}>
    <Tag {...tag} />
  </View>
);
