/*
 * Checks the entries of the deletion form and words the mail about academy ownership, without
 * state or requests.
 */
import { passwordComplaint } from '@/accounts/shared/CurrentPasswordField';
import { type DeletionPreview } from '@/core/api/records/account';

type Entered = { password: string; word: string };

/**
 * The first complaint wins: password, then word, then preview. Undefined means that the user can
 * be asked to confirm.
 */
export function deletionComplaint({ password, word }: Entered, preview: DeletionPreview | undefined) {
  const complaint = passwordComplaint(password);
  if (complaint) return complaint;
  // Spaces around the word are forgiven, its case is not: ' DELETE ' passes, 'delete' doesn't.
  if (word.trim() !== 'DELETE') return 'Type DELETE exactly to confirm.';
  // A preview that is missing counts as a refusal.
  return preview?.can_delete ? undefined : (preview?.blockers[0] ?? 'This account cannot be deleted yet.');
}

/** A mail that asks for another owner, for whoever can't leave before. */
export const ownershipHelp = ({ owned_academies }: DeletionPreview) => ({
  subject: 'Academy ownership transfer request',
  body: [
    'I need help transferring academy ownership before deleting my Kevrando account.',
    '',
    `Academy: ${owned_academies.join(', ') || 'my academy'}`,
    '',
    'Please tell me what identity and recipient details you need.',
  ].join('\n'),
});
