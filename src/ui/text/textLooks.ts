import { StyleSheet } from 'react-native';

import { colors, fonts } from '@/ui/theme/theme';

/** How texts look, by what they are. A screen names one, and gives no size of its own. */
export const textLooks = StyleSheet.create({
  /** Over a picture that fills the screen. */
  hero: { color: colors.lime, fontFamily: fonts.display, fontSize: 44, lineHeight: 48, letterSpacing: -0.6 },
  /** A greeting, or what a whole screen says. */
  display: { color: colors.text, fontFamily: fonts.display, fontSize: 31, lineHeight: 36, letterSpacing: -1.1 },
  /** Amounts and results that are seen from afar. */
  figure: { color: colors.text, fontFamily: fonts.display, fontSize: 24, lineHeight: 30 },
  /** What a screen shows, or a large part of it. */
  heading: { color: colors.text, fontFamily: fonts.heading, fontSize: 21, lineHeight: 27, letterSpacing: -0.5 },
  /** Above the cards of a section, or the facts of a large card. */
  sectionTitle: { color: colors.text, fontFamily: fonts.heading, fontSize: 17, lineHeight: 22 },
  /** What one of many is called: an academy, a player, a batch. */
  cardTitle: { color: colors.text, fontFamily: fonts.heading, fontSize: 15, lineHeight: 20 },
  /** To be read at length. */
  body: { color: colors.textSoft, fontFamily: fonts.body, fontSize: 15, lineHeight: 22 },
  cardText: { color: colors.textSoft, fontFamily: fonts.body, fontSize: 13, lineHeight: 19 },
  /** A fact among others, beside or below its caption. */
  value: { color: colors.text, fontFamily: fonts.bodyBold, fontSize: 14, lineHeight: 20 },
  /** What explains or dates the text next to it. */
  caption: { color: colors.muted, fontFamily: fonts.body, fontSize: 12, lineHeight: 17 },
  /** Small capitals over a heading or a group. */
  label: {
    color: colors.lime,
    fontFamily: fonts.bodyExtraBold,
    fontSize: 10,
    letterSpacing: 1.4,
    textTransform: 'uppercase',
  },
  /** On the main buttons of a screen. */
  button: {
    color: colors.text,
    fontFamily: fonts.body,
    fontSize: 13,
    letterSpacing: 1.5,
    textTransform: 'uppercase',
  },
  /** What is typed or chosen in a field. */
  entry: { color: colors.text, fontFamily: fonts.body, fontSize: 14, lineHeight: 22 },
  fieldLabel: {
    color: colors.textSoft,
    fontFamily: fonts.heading,
    fontSize: 11,
    letterSpacing: 1.2,
    textTransform: 'uppercase',
  },
  chip: {
    color: colors.textSoft,
    fontFamily: fonts.bodyExtraBold,
    fontSize: 11,
    letterSpacing: 0.5,
    textTransform: 'uppercase',
  },
  /** What can be pressed and has no frame: "View all", "Mark as read". */
  action: {
    color: colors.lime,
    fontFamily: fonts.heading,
    fontSize: 12,
    lineHeight: 17,
    letterSpacing: 1,
    textTransform: 'uppercase',
  },
});
