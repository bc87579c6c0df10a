/*
 * Lays out a whole announcement: tags with a corner beside them, the children, the title, the
 * academy and audience, the message, and a notice on who can read it. It loads nothing and works
 * only with finished texts, so whoever uses it has to word the category, audience and visibility
 * first.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type AnnouncementPriority } from '@/core/api/records/announcement';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { Notice } from '@/ui/form/Notice';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { PriorityTag } from './PriorityTag';

type AnnouncementArticleProps = {
  /**
   * An empty text leaves the tag out.
   */
  category: string;
  priority: AnnouncementPriority;
  /** At the end of the row of tags. */
  corner: ReactNode;
  /** Between the tags and the title. */
  children?: ReactNode;
  title: string;
  academyName: string;
  /**
   * The short name that follows the academy's after the dot; the full sentence goes into
   * `visibility`.
   */
  audience: string;
  message: string;
  /** Who can read it. */
  visibility: string;
};

/** An announcement in full, as its readers see it. */
export const AnnouncementArticle = ({
  category,
  priority,
  corner,
  children,
  title,
  academyName,
  audience,
  message,
  visibility,
}: AnnouncementArticleProps) => (
  <>
    <View style={styles.meta}>
      <View style={styles.tags}>
        {category ? <Tag tone="lime">{category}</Tag> : null}
        <PriorityTag priority={priority} />
      </View>
      {corner}
    </View>
    {children}
    <HeadingText>{title}</HeadingText>
    <Text look="cardText" color="muted">
      {`${academyName} • ${audience}`}
    </Text>
    <Card tone="soft">
      <LabelText>MESSAGE</LabelText>
      <Text look="body">{message}</Text>
    </Card>
    <Notice icon="account-check-outline">{visibility}</Notice>
  </>
);

/**
 * The tags take the room that the corner leaves and wrap within it, so many of them make the row
 * higher and not wider.
 */
const styles = StyleSheet.create({
  meta: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  tags: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
