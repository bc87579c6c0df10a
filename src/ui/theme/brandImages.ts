/*
 * Holds the built-in pictures and chooses between one of them and a given address.
 */
import { type ImageSourcePropType } from 'react-native';

/**
 * The bundler finds pictures by the literal path in `require`, so it cannot be put together at run
 * time.
 */
export const KEVRANDO_HERO_SOURCE: ImageSourcePropType = require('../../../assets/images/welcome-tennis-hero.jpg');
export const WELCOME_SOURCE: ImageSourcePropType = require('../../../assets/images/welcome-hero-tennis.jpg');
export const LOGO_SOURCE: ImageSourcePropType = require('../../../assets/images/kevrando-logo.png');
const ACADEMY_BACKGROUND_SOURCE: ImageSourcePropType = require('../../../assets/images/academy-background-default.jpg');

/**
 * Null, undefined or mere blanks give the built-in picture; other text is trimmed and becomes the
 * `uri`.
 */
const pictureOr = (builtIn: ImageSourcePropType) => (url: string | null | undefined) => {
  const uri = url?.trim();
  return uri ? { uri } : builtIn;
};

/** Both take an absolute address: resolve a media reference first. */
export const getKevrandoImageSource = pictureOr(KEVRANDO_HERO_SOURCE);
export const getAcademyBackgroundSource = pictureOr(ACADEMY_BACKGROUND_SOURCE);
