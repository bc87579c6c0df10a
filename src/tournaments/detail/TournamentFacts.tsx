import { StyleSheet, View } from 'react-native';

import { type Tournament } from '@/core/api/records/tournament';
import { formatPhone } from '@/core/domain/contacts';
import { openLink } from '@/platform/links';
import { IconButton } from '@/ui/button/IconButton';
import { Card } from '@/ui/card/Card';
import { CheckList } from '@/ui/card/CheckList';
import { InfoList, InfoRow } from '@/ui/card/InfoRow';
import { ItemRow } from '@/ui/card/ItemRow';
import { SectionCard } from '@/ui/card/SectionCard';
import { BodyText } from '@/ui/text/BodyText';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import {
  buildDetailCards,
  getDeadline,
  getDescription,
  getEligibilityText,
  getEntryFee,
  getOrganizerContact,
  getRules,
} from './detailTexts';

/** All that a player reads of a tournament before entering. */
export const TournamentFacts = ({ tournament }: { tournament: Tournament }) => (
  <>
    <View style={styles.tiles}>
      {buildDetailCards(tournament).map(({ label, value, icon }) => (
        <Card key={label} style={styles.tile}>
          <Icon name={icon} size={22} color={colors.lime} />
          <LabelText color="muted">{label}</LabelText>
          <Text numberOfLines={2} look="value">
            {value}
          </Text>
        </Card>
      ))}
    </View>
    <SectionCard icon="trophy-outline" title="Tournament Overview">
      <BodyText>{getDescription(tournament)}</BodyText>
      <LabelText>KEY INFORMATION</LabelText>
      <InfoList>
        <InfoRow label="Deadline" value={getDeadline(tournament)} />
        <InfoRow label="Entry Fee" value={getEntryFee(tournament)} />
        <InfoRow label="Eligibility" value={getEligibilityText(tournament)} />
      </InfoList>
    </SectionCard>
    <SectionCard icon="clipboard-list-outline" title="Rules Summary">
      <CheckList items={getRules(tournament)} />
    </SectionCard>
    <OrganizerCard tournament={tournament} />
  </>
);

function OrganizerCard({ tournament }: { tournament: Tournament }) {
  const contact = getOrganizerContact(tournament);
  if (!contact) return null;
  const { phone, name } = contact;
  // A phone without a dialler stays where it is.
  const call = () => openLink(`tel:${phone.replaceAll(/[^\d+]/g, '')}`).catch(() => undefined);
  return (
    <SectionCard icon="account-tie-voice-outline" title="CONTACT ORGANIZER">
      <ItemRow
        label={name ? 'CONTACT' : 'PHONE'}
        title={name ?? formatPhone(phone)}
        subtitle={name && formatPhone(phone)}
      >
        <IconButton framed icon="phone" color={colors.lime} label={`Call ${name ?? 'organizer'}`} onPress={call} />
      </ItemRow>
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  // Two to a row, on the smallest phones too.
  tile: { flexGrow: 1, flexBasis: 120 },
});
