import { settings } from '@/platform/buildFacts';
import { developmentHost } from '@/platform/developmentHost';

import { isOwnMedia, mediaUrl, readBuildConfig } from './buildConfig';

const config = readBuildConfig(settings, developmentHost);

export const APP_VARIANT = config.variant;
export const IS_PARTNER_APP = APP_VARIANT === 'partner';
export const APP_ENV = config.environment;
/** Ends in "/api/v1". */
export const API_BASE_URL = config.apiBaseUrl;
/** Online payments always open the payment sheet. */
export const PAYMENT_MODE = 'live';

const apiOrigin = API_BASE_URL.replace(/\/api\/v1$/, '');

/** For a picture that a link names: one of another host would tell its owner who opens the link, and show what they like. */
export const isMediaOfBackend = (reference: string) => isOwnMedia(reference, apiOrigin);

/** The address to load for a picture or document that an API record names, or none. */
export const resolveMediaUrl = (reference: string | null | undefined) => mediaUrl(reference, apiOrigin);
