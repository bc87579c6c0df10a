/*
 * Draws one tournament in the management list, with a cover, a status tag, its main facts and the
 * buttons that suit its status. Status, missing setup and publishing state are worked out by the
 * list and handed in, and the card keeps no state. Preview, menu and publish go back through
 * callbacks, while the editor and the entries are opened by links built in tournamentRoutes.
 */
import { StyleSheet, View } from 'react-native';

import { type ManageableTournament } from '@/core/api/records/tournament';
import { resolveMediaUrl } from '@/core/config';
import { titleCase } from '@/core/format';
import { type Route } from '@/core/navigation/routes';
import { formatPeriod } from '@/tournament-management/shared/formatPeriod';
import { StatusTag } from '@/tournaments/shared/StatusTag';
import { Button } from '@/ui/button/Button';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Card } from '@/ui/card/Card';
import { MenuButton } from '@/ui/overlay/MenuButton';
import { Picture } from '@/ui/picture/Picture';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { lifecycleStepOf } from './lifecycleSteps';
import { type TournamentUiStatus } from './managementStatus';
import { TournamentPanel } from './TournamentPanel';
import { editorOf, entriesOf } from './tournamentRoutes';

type TournamentManagementCardProps = {
  tournament: ManageableTournament;
  /** How it stands now. */
  status: TournamentUiStatus;
  /** What a draft needs first before players may see it. */
  lacking: string | undefined;
  /**
   * The list sets this for the card whose id matches publishingId, so just that card's button
   * shows as loading.
   */
  isPublishing: boolean;
  /** Where the list itself returns to. */
  listFrom: Route | undefined;
  /**
   * Called for a press on the cover or the text below it, which form one pressable area.
   */
  onPreview: (tournament: ManageableTournament) => void;
  /** Gets where the menu's button ends, from the top of the window. */
  onMenu: (tournament: ManageableTournament, below: number) => void;
  /**
   * Also called when the button reads "Complete Setup", so the receiver has to tell a draft that
   * lacks something from one that is ready.
   */
  onPublish: (tournament: ManageableTournament) => void;
};

export function TournamentManagementCard({
  tournament,
  status,
  lacking,
  isPublishing,
  listFrom,
  onPreview,
  onMenu,
  onPublish,
}: TournamentManagementCardProps) {
  const { name, sport_type, tournament_type, cover_image_url, start_date, end_date } = tournament;
  // Without a usable address the cover area keeps its fixed height and shows a trophy icon, so
  // cards with and without a picture line up.
  const cover = resolveMediaUrl(cover_image_url);
  const period = formatPeriod(start_date, end_date, 'DD MMM YYYY', ' - ');
  // Only a completed tournament gets the struck-through, muted name and the quieter button
  // labelled "View Results". That button uses the same link as "View Entries".
  const isOver = status.id === 'completed';
  const entries = entriesOf(tournament, listFrom);

  // A draft gets a single button, and its label depends on lacking. With registration open there
  // are two, "Manage" and "View Entries"; in other states only the entries button remains and
  // fills the row. The buttons and the menu stand outside the pressable area, so pressing them
  // does not open the preview as well. The menu appears only if lifecycleStepOf finds a step for
  // the tournament, and it comes last so that it is drawn above the cover.
  return (
    <Card style={styles.card}>
      <DimmingPressable aria-label={`Preview ${name}`} onPress={() => onPreview(tournament)}>
        <View style={styles.cover}>
          {cover ? <Picture source={cover} /> : <Icon name="trophy-outline" size={40} color={colors.muted} />}
          <View style={[StyleSheet.absoluteFill, styles.shade]} />
          <View style={styles.status}>
            <StatusTag status={status} />
          </View>
        </View>
        <View style={styles.body}>
          <HeadingText
            numberOfLines={3}
            look="sectionTitle"
            color={isOver ? 'muted' : undefined}
            style={isOver && styles.over}
          >
            {name}
          </HeadingText>
          <Text look="cardText">{`${titleCase(sport_type)} • ${titleCase(tournament_type)}`}</Text>
          {period !== '' && (
            <View style={styles.line}>
              <Icon name="calendar-month-outline" size={17} color={colors.textSoft} />
              <Text look="cardText">{period}</Text>
            </View>
          )}
          <TournamentPanel tournament={tournament} status={status.id} lacking={lacking} />
        </View>
      </DimmingPressable>
      <View style={styles.buttons}>
        {status.id === 'draft' ? (
          <Button small style={styles.button} loading={isPublishing} onPress={() => onPublish(tournament)}>
            {lacking ? 'Complete Setup' : 'Publish'}
          </Button>
        ) : (
          <>
            {status.id === 'registration_open' && (
              <Button small tone="ghost" style={styles.button} href={editorOf(tournament, listFrom)}>
                Manage
              </Button>
            )}
            <Button small tone={isOver ? 'ghost' : 'lime'} style={styles.button} href={entries}>
              {isOver ? 'View Results' : 'View Entries'}
            </Button>
          </>
        )}
      </View>
      {lifecycleStepOf(tournament) && (
        <MenuButton
          label={`Open ${name} tournament options`}
          onOpen={(below) => onMenu(tournament, below)}
          style={styles.menu}
        />
      )}
    </Card>
  );
}

/**
 * The card has no padding, so the cover reaches its edges and the body and the buttons bring their
 * own spacing. The status tag stops 64 short of the right edge, which leaves the corner to the
 * menu button. In the eight-digit colours the last two digits are the opacity: 1F is about 12
 * percent for the shade, D9 about 85 percent behind the menu.
 */
const styles = StyleSheet.create({
  card: { gap: 0, padding: 0, borderRadius: radius.md },
  cover: { alignItems: 'center', justifyContent: 'center', height: 132, backgroundColor: colors.surfaceSoft },
  shade: { backgroundColor: '#0104031F' },
  status: { position: 'absolute', top: spacing.md, left: spacing.md, right: 64, flexDirection: 'row' },
  body: { gap: spacing.sm, padding: spacing.lg, paddingBottom: spacing.md },
  over: { textDecorationLine: 'line-through' },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  buttons: {
    flexDirection: 'row',
    gap: spacing.md,
    marginHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  button: { flex: 1 },
  menu: {
    position: 'absolute',
    top: spacing.sm,
    right: spacing.sm,
    borderRadius: 22,
    backgroundColor: '#08100DD9',
  },
});
