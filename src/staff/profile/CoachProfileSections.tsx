import { type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ProfileRow } from '@/coach-profile/shared/ProfileRow';
import { type CoachProfile } from '@/core/api/records/coachProfile';
import { useTime } from '@/core/data/useTime';
import { formatPhone } from '@/core/domain/contacts';
import { Card } from '@/ui/card/Card';
import { RuledList } from '@/ui/card/RuledList';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { Credentials, hasCredentials } from './Credentials';
import { getExperienceLabel, hasHistory, statesExperience } from './experienceTexts';
import { ExperienceTimeline } from './ExperienceTimeline';
import { type Person, sportsOf } from './person';
import { TagGroup } from './TagGroup';

type CoachProfileSectionsProps = {
  person: Person;
  /** The years of experience stand above already, and are no reason for a section. */
  hasYearsAbove?: boolean;
  onOpenDocument?: ComponentProps<typeof Credentials>['onOpen'];
};

/** What an academy reads about a coach; of that, what there is. */
export function CoachProfileSections({ person, hasYearsAbove = false, onOpenDocument }: CoachProfileSectionsProps) {
  const now = useTime();
  const { coach_profile: profile, email, phone } = person;
  const { bio, philosophy, achievements, education } = profile;
  const focus = focusOf(person);
  const hasTimeline = hasHistory(profile);
  const hasYears = statesExperience(profile);

  return (
    <>
      {(bio || philosophy) && (
        <ProfileSection title="About">
          <RuledList>
            {bio && <Text look="body">{bio}</Text>}
            {philosophy && (
              <View>
                <Text look="caption">Coaching philosophy</Text>
                <Text look="body">{philosophy}</Text>
              </View>
            )}
          </RuledList>
        </ProfileSection>
      )}
      {focus.length > 0 && (
        <ProfileSection title="Coaching focus">
          {focus.map((group) => (
            <TagGroup key={group.label} {...group} />
          ))}
        </ProfileSection>
      )}
      {(hasTimeline || achievements || (hasYears && !hasYearsAbove)) && (
        <ProfileSection title="Experience" subtitle={hasYears ? getExperienceLabel(profile, now) : undefined}>
          <RuledList>
            {hasTimeline && <ExperienceTimeline {...profile} />}
            {achievements && <ProfileRow icon="trophy-outline" label="Achievements" subtitle={achievements} />}
          </RuledList>
        </ProfileSection>
      )}
      {hasCredentials(profile) && (
        <ProfileSection title="Certifications and licences">
          <Credentials profile={profile} onOpen={onOpenDocument} />
        </ProfileSection>
      )}
      {education && (
        <ProfileSection title="Education">
          <ProfileRow icon="school-outline" subtitle={education} />
        </ProfileSection>
      )}
      {(email || phone) && (
        <ProfileSection title="Contact">
          <RuledList>
            {email && <ProfileRow icon="email-outline" label="Email address" title={email} />}
            {phone && <ProfileRow icon="phone-outline" label="Mobile number" title={formatPhone(phone)} />}
          </RuledList>
        </ProfileSection>
      )}
    </>
  );
}

const focusOf = (person: Person) => {
  const { age_groups, skill_levels, languages }: CoachProfile = person.coach_profile;
  return (
    [
      { icon: 'run-fast', label: 'Sports', values: sportsOf(person) },
      { icon: 'account-child-outline', label: 'Age groups', values: age_groups },
      { icon: 'chart-line', label: 'Skill levels', values: skill_levels },
      { icon: 'translate', label: 'Languages', values: languages },
    ] as const
  ).filter(({ values }) => values.length > 0);
};

type ProfileSectionProps = { title: string; subtitle?: string; children: ReactNode };

const ProfileSection = ({ title, subtitle, children }: ProfileSectionProps) => (
  <Card style={styles.section}>
    <View>
      <HeadingText look="sectionTitle">{title}</HeadingText>
      {subtitle && <Text look="caption">{subtitle}</Text>}
    </View>
    {children}
  </Card>
);

const styles = StyleSheet.create({ section: { gap: spacing.md } });
