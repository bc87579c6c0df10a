import { z } from 'zod';

import { sports } from '@/core/domain/sports';

/** Fields that several operations take, with the complaints that their users read. */

export const filledText = (complaint: string) => z.string().refine((text) => text.trim() !== '', complaint);

/** Stored as it comes, and compared letter by letter: the app sends it in lower case. */
export const email = z.email('Enter a valid email address.').lowercase('Enter the email address in lower case.');

export const phone = z.string().regex(/^\+91[6-9]\d{9}$/, 'Enter a valid Indian mobile number.');

export const newPassword = z.string().min(8, 'Password must be at least 8 characters.');

/** What nobody does by accident. */
export const deletion = { current_password: z.string(), confirmation: z.literal('DELETE') };

const LEGAL_VERSION = '2026-08-14';
const legalVersion = z.literal(LEGAL_VERSION, 'The legal documents have changed. Update the app and read them again.');

export const legalConsent = {
  terms_accepted: z.literal(true, 'Accept the Terms & Conditions and acknowledge the Privacy Notice to continue.'),
  terms_version: legalVersion,
  privacy_notice_version: legalVersion,
};

const pictureType = z.enum(['image/jpeg', 'image/png', 'image/webp'], 'Choose a JPG, PNG or WebP picture.');

export const imageUpload = { file_name: z.string(), content_type: pictureType, image_base64: z.base64() };

export const documentUpload = {
  file_name: z.string(),
  content_type: pictureType.or(z.literal('application/pdf')),
  file_base64: z.base64(),
};

/** In a query: what is wanted, or left out for everything. */
export const filter = z.string().optional();

/** In a query: "true", or left out. */
export const flag = z
  .enum(['true', 'false'])
  .transform((text) => text === 'true')
  .optional();

export const day = z.iso.date();

export const sportId = z.enum(
  sports.map(({ id }) => id),
  'Choose a sport.',
);
