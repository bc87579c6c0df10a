import { StyleSheet, View } from 'react-native';

import { TextLink } from '@/ui/button/TextLink';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { CheckRow } from './CheckRow';

type LegalConsentRowProps = { checked: boolean; onChange: (checked: boolean) => void };

const params = { from: '/register' } as const;

export const LegalConsentRow = ({ checked, onChange }: LegalConsentRowProps) => (
  <View style={styles.consent}>
    <CheckRow aria-label="Accept the Terms and acknowledge the Privacy Notice" checked={checked} onChange={onChange}>
      I agree to the current Terms & Conditions and acknowledge the Privacy Notice.
    </CheckRow>
    <View style={styles.links}>
      <TextLink href={{ pathname: '/terms-and-conditions', params }}>Read Terms</TextLink>
      <Text aria-hidden look="caption">
        •
      </Text>
      <TextLink href={{ pathname: '/privacy-policy', params }}>Read Privacy Notice</TextLink>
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
