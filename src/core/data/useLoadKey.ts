import { hashKey } from '@tanstack/react-query';
import { useNavigation } from 'expo-router';
import { useId } from 'react';

import { useAuth } from '@/core/session/AuthProvider';

/** The arguments of a load; anything falsy while they aren't known yet, and then nothing is loaded. */
export type LoadArguments<Args> = Args | false | null | undefined | '';

export type LoadOptions = {
  /** Shown when the load fails without a message of the backend. */
  failure?: string;
  /** Turning true loads again; what was loaded stays. `useIsWanted()` makes a screen reload at each return to it. */
  when?: boolean;
};

/**
 * What a load belongs to. Each screen has its own data, even of the same things. The login stands in for its access
 * token, so that a renewed token reloads nothing and a new login never sees the data of the last one.
 */
export function useLoadKey(args: LoadArguments<readonly unknown[]>) {
  const { session, login } = useAuth();
  const screen = useId();
  const { isFocused } = useNavigation();
  const values = (args || []).map((value) => (session && value === session.accessToken ? `login ${login}` : value));
  /** Who or what the data is about: all arguments but objects of options. */
  const about = [screen, ...values.filter((value) => typeof value !== 'object')];
  return { key: [screen, ...values], about, subject: hashKey(about), meta: { isShown: isFocused } };
}
