import { StyleSheet, View } from 'react-native';

import { type Route } from '@/core/navigation/routes';
import { TextLink } from '@/ui/button/TextLink';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { CheckRow } from './CheckRow';

type LegalConsentRowProps = {
  /** Where the documents lead back to. */
  from: Route;
  /** What is agreed to. */
  children: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
};

export const LegalConsentRow = ({ from, children, checked, onChange }: LegalConsentRowProps) => (
  <View style={styles.consent}>
    <CheckRow aria-label="Accept the Terms and acknowledge the Privacy Notice" checked={checked} onChange={onChange}>
      {children}
    </CheckRow>
    <View style={styles.links}>
      <TextLink href={{ pathname: '/terms-and-conditions', params: { from } }}>Read Terms</TextLink>
      <Text aria-hidden look="caption">
        •
      </Text>
      <TextLink href={{ pathname: '/privacy-policy', params: { from } }}>Read Privacy Notice</TextLink>
    </View>
  </View>
);

const styles = StyleSheet.create({
  consent: { gap: spacing.md },
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: spacing.sm,
    rowGap: spacing.md,
    // In line with the words above.
    paddingLeft: 24 + spacing.md,
  },
});
