/*
 * Bundles the app's own pictures and chooses between one of them and an address from elsewhere.
 */
import { type PictureSource } from './Picture';

export const KEVRANDO_HERO_SOURCE: PictureSource = require('../../../assets/images/welcome-tennis-hero.webp');
export const WELCOME_SOURCE: PictureSource = require('../../../assets/images/welcome-hero-tennis.webp');
export const LOGO_SOURCE: PictureSource = require('../../../assets/images/kevrando-logo.webp');
const ACADEMY_BACKGROUND_SOURCE: PictureSource = require('../../../assets/images/academy-background-default.webp');

/**
 * With || rather than ??, an address of nothing but spaces, empty once trimmed, also gives the
 * built-in picture.
 */
const pictureOr = (builtIn: PictureSource) => (url: string | null | undefined) => url?.trim() || builtIn;

/** Both take an absolute address: resolve a media reference first. */
export const getKevrandoImageSource = pictureOr(KEVRANDO_HERO_SOURCE);
export const getAcademyBackgroundSource = pictureOr(ACADEMY_BACKGROUND_SOURCE);
