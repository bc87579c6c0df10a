import { type PictureSource } from './Picture';

export const KEVRANDO_HERO_SOURCE: PictureSource = require('../../../assets/images/welcome-tennis-hero.jpg');
export const WELCOME_SOURCE: PictureSource = require('../../../assets/images/welcome-hero-tennis.jpg');
export const LOGO_SOURCE: PictureSource = require('../../../assets/images/kevrando-logo.png');
const ACADEMY_BACKGROUND_SOURCE: PictureSource = require('../../../assets/images/academy-background-default.jpg');

const pictureOr = (builtIn: PictureSource) => (url: string | null | undefined) => url?.trim() || builtIn;

/** Both take an absolute address: resolve a media reference first. */
export const getKevrandoImageSource = pictureOr(KEVRANDO_HERO_SOURCE);
export const getAcademyBackgroundSource = pictureOr(ACADEMY_BACKGROUND_SOURCE);
