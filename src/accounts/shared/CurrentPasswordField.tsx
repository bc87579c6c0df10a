/*
 * Asks for the present password and makes a first check of its length.
 */
import { type ComponentProps } from 'react';

import { PasswordField } from '@/ui/form/PasswordField';

/**
 * The caller's props come last, so they can replace any preset, such as the label.
 */
export const CurrentPasswordField = (props: ComponentProps<typeof PasswordField>) => (
  <PasswordField
    required
    label="Current password"
    placeholder="Enter current password"
    autoComplete="current-password"
    {...props}
  />
);

/** No password is shorter; the backend knows the rest. */
export const passwordComplaint = (password: string) =>
  password.length < 8 ? 'Enter your current password.' : undefined;
