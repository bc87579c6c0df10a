/*
 * Turns a deletion preview into up to three sections: the data that goes, the records that may
 * stay, and the blockers to settle first. The first is drawn in any case, the other two only if
 * their lists have entries. The blockers come with ways to act on them: a mail to the support and,
 * for an approved academy owner, a link to the closure of the academy. Nothing here decides
 * whether the account can be deleted; the caller reads that from can_delete.
 */
import { StyleSheet, View } from 'react-native';

import { type DeletionPreview } from '@/core/api/records/account';
import { emailSupport } from '@/core/domain/support';
import { countText } from '@/core/format';
import { type AuthSession } from '@/core/session/authSession';
import { hasApprovedAcademyAccess } from '@/core/session/roles';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { MenuSection } from '@/ui/card/MenuSection';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { ownershipHelp } from './deletionForm';

/**
 * The preview says what to list; the session says whether the user can close an academy and how
 * the button names it to a screen reader.
 */
type DeletionPreviewCardsProps = { preview: DeletionPreview; session: AuthSession };

/** What goes, what stays, and what has to be settled first. */
export function DeletionPreviewCards({ preview, session }: DeletionPreviewCardsProps) {
  // The count of managed profiles picks the verb as well: 1 gives 'is linked', 2 gives 'are
  // linked', and 0 leaves the line out.
  const { deleted_data_categories, retained_record_categories, blockers, managed_player_profile_count } = preview;
  // Both must hold. An owner whose access isn't approved, or staff in another role, sees the
  // blockers with the support button alone.
  const closesAcademy = session.staffRole === 'academy_owner' && hasApprovedAcademyAccess(session);
  // Built on each render but used only by the support button, which is there only with blockers.
  const { subject, body } = ownershipHelp(preview);
  return (
    <>
      <MenuSection title="What will be deleted">
        <Card style={styles.card}>
          <Lines icon="close-circle-outline" texts={deleted_data_categories} />
        </Card>
        {managed_player_profile_count > 0 && (
          <Text look="cardText" color="danger">
            {countText(managed_player_profile_count, 'managed player profile')}{' '}
            {managed_player_profile_count === 1 ? 'is' : 'are'} linked to this account.
          </Text>
        )}
      </MenuSection>
      {retained_record_categories.length > 0 && (
        <MenuSection title="Records that may be retained">
          <Text look="cardText">
            These records may be anonymized or retained where needed for accounting, disputes, security, or historical
            integrity:
          </Text>
          <Card style={styles.card}>
            <Lines icon="archive-outline" texts={retained_record_categories} />
          </Card>
        </MenuSection>
      )}
      {blockers.length > 0 && (
        <MenuSection title="Action required first">
          <Card style={[styles.card, styles.blocked]}>
            <Lines isBlocking icon="alert-circle-outline" texts={blockers} />
            {closesAcademy && (
              <Button
                small
                tone="danger"
                icon="office-building-remove-outline"
                aria-label={`Close ${session.academyName || 'current academy'}`}
                href={{ pathname: '/academy-closure', params: { from: '/delete-account' } }}
              >
                Close current academy
              </Button>
            )}
            <Button
              small
              role="link"
              tone="ghost"
              icon="email-outline"
              aria-label="Contact Kevrando support"
              onPress={() => void emailSupport(subject, body)}
            >
              Contact support
            </Button>
          </Card>
        </MenuSection>
      )}
    </>
  );
}

/**
 * Draws a row for each text, with a dividing line above all but the first: three texts get two
 * lines. The index is enough as a key because the rows hold no state, and two equal texts don't
 * clash. Blocking only changes the colours.
 */
const Lines = ({ icon, texts, isBlocking }: { icon: IconName; texts: string[]; isBlocking?: boolean }) =>
  texts.map((text, index) => (
    <View key={index} style={[styles.line, index > 0 && styles.divided]}>
      <Icon name={icon} size={18} color={isBlocking ? colors.danger : colors.textSoft} />
      <Text look="cardText" color={isBlocking ? 'text' : 'textSoft'} style={styles.text}>
        {text}
      </Text>
    </View>
  ));

/**
 * The rows bring their own vertical padding, so the card sets its gap to 0. For blockers, the
 * second style comes later in the list and overrides that gap, which keeps the buttons apart from
 * the rows and from each other.
 */
const styles = StyleSheet.create({
  card: { gap: 0, paddingVertical: spacing.xs },
  blocked: { gap: spacing.sm, paddingBottom: spacing.lg, borderColor: colors.danger },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.md },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
  text: { flex: 1 },
});
