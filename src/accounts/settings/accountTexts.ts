/*
 * Turns a role into the label of an account.
 */
import { type PrimaryRole } from '@/core/api/records/account';
import { lookUp } from '@/core/lookUp';

/**
 * The `Record` type makes a role without a text a type error.
 */
const roles: Record<PrimaryRole, string> = {
  platform_admin: 'Platform admin',
  academy_owner: 'Academy owner',
  academy_admin: 'Academy admin',
  coach: 'Coach',
  employee: 'Academy staff',
  player: 'Player',
  guardian: 'Guardian',
};

/**
 * An unknown role gives "Kevrando account".
 */
export const roleText = (role = '') => `${lookUp(roles, role) ?? 'Kevrando'} account`;
