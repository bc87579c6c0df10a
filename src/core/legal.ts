import { settings } from '@/platform/buildFacts';

/** What a consent names. A new version of one document changes its own alone. */
export const TERMS_VERSION = '2026-08-14';
export const PRIVACY_NOTICE_VERSION = '2026-08-14';

export const LEGAL_OPERATOR_NAME = settings.legalOperator ?? '';
/** For legal questions and complaints. Help with the app has an address of its own. */
export const LEGAL_CONTACT_EMAIL = settings.legalContact ?? '';
