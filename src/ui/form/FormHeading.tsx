import { StyleSheet, View } from 'react-native';

import { BodyText } from '@/ui/text/BodyText';
import { DisplayText } from '@/ui/text/DisplayText';
import { LabelText } from '@/ui/text/LabelText';
import { LogoMark } from '@/ui/text/LogoMark';
import { spacing } from '@/ui/theme/theme';

type FormHeadingProps = { logoSize?: number; eyebrow?: string; title?: string; children: string };

export const FormHeading = ({ logoSize, eyebrow, title, children }: FormHeadingProps) => (
  <View style={styles.heading}>
    {logoSize !== undefined && <LogoMark size={logoSize} framed={false} />}
    {eyebrow && <LabelText>{eyebrow}</LabelText>}
    {title && <DisplayText style={styles.title}>{title}</DisplayText>}
    <BodyText style={styles.text}>{children}</BodyText>
  </View>
);

const styles = StyleSheet.create({
  heading: { alignItems: 'center', gap: spacing.sm },
  title: { textAlign: 'center' },
  text: { maxWidth: 340, textAlign: 'center' },
});
