import { normalizeEmail } from '@/core/domain/contacts';

export type PasswordResetForm = { email: string; token: string; password: string; confirmation: string };

export function passwordResetComplaint(
  step: 'request' | 'reset' | 'complete',
  { email, token, password, confirmation }: PasswordResetForm,
) {
  if (step === 'request') return normalizeEmail(email) ? undefined : 'Enter a valid email address.';
  if (!token.trim()) return 'Enter the reset token sent to your email.';
  if (password.length < 8) return 'Password must be at least 8 characters.';
  return password === confirmation ? undefined : 'Password and confirm password must match.';
}
