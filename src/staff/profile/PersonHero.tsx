import { StyleSheet, View } from 'react-native';

import { formatRole } from '@/core/domain/staffRoles';
import { StaffAvatar } from '@/staff/shared/StaffAvatar';
import { standingOf } from '@/staff/shared/standing';
import { Tag } from '@/ui/card/Tag';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { textLooks } from '@/ui/text/textLooks';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { type Person } from './person';

/** Who it is, and how they stand with the academy. */
export function PersonHero({ person }: { person: Person }) {
  const { full_name, profile_image_url, staff_role, status, has_active_invite, coach_profile } = person;
  const { label, tone } = standingOf(status, has_active_invite);
  return (
    <View style={styles.hero}>
      <StaffAvatar
        name={full_name}
        profileImageUrl={profile_image_url}
        size={112}
        containerStyle={styles.photo}
        textStyle={textLooks.display}
      />
      <HeadingText numberOfLines={2} style={styles.centred}>
        {full_name}
      </HeadingText>
      {coach_profile.title && (
        <Text look="body" numberOfLines={2} style={styles.centred}>
          {coach_profile.title}
        </Text>
      )}
      <View style={styles.tags}>
        <Tag>{formatRole(staff_role)}</Tag>
        <Tag tone={tone} icon="circle-medium">
          {label}
        </Tag>
      </View>
      {coach_profile.city && (
        <View style={styles.city}>
          <Icon name="map-marker-outline" size={16} color={colors.muted} />
          <Text look="cardText" color="muted" numberOfLines={1} style={styles.cityName}>
            {coach_profile.city}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.md },
  photo: { borderRadius: radius.lg },
  centred: { textAlign: 'center' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm, maxWidth: '100%' },
  city: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, maxWidth: '100%' },
  cityName: { flexShrink: 1 },
});
