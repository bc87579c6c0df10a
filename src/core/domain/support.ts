import { settings } from '@/platform/buildFacts';
import { openLink } from '@/platform/links';

export const SUPPORT_EMAIL = settings.supportEmail ?? '';

/**
 * Opens a mail to support, whose subject says what help is asked for; `body` begins the letter. Does nothing on a phone
 * without a mail app.
 */
export const emailSupport = (subject: string, body?: string) =>
  openLink(
    `mailto:${SUPPORT_EMAIL}?subject=${encodeURIComponent(subject)}${body ? `&body=${encodeURIComponent(body)}` : ''}`,
  ).catch(() => undefined);
