import { settings } from '@/platform/buildFacts';
import { openLink } from '@/platform/links';

export const SUPPORT_EMAIL = settings.supportEmail ?? '';

/** Opens a mail to support, whose subject says what help is asked for. Does nothing on a phone without a mail app. */
export const emailSupport = (subject: string) =>
  openLink(`mailto:${SUPPORT_EMAIL}?subject=${encodeURIComponent(subject)}`).catch(() => undefined);
