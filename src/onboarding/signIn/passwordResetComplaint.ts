import { normalizeEmail } from '@/core/domain/contacts';
import { newPasswordComplaint } from '@/core/domain/newPassword';

type PasswordResetForm = { email: string; token: string; password: string; confirmation: string };

export function passwordResetComplaint(
  step: 'request' | 'reset' | 'complete',
  { email, token, password, confirmation }: PasswordResetForm,
) {
  if (step === 'request') return normalizeEmail(email) ? undefined : 'Enter a valid email address.';
  if (!token.trim()) return 'Enter the reset token sent to your email.';
  return newPasswordComplaint(password, confirmation);
}
