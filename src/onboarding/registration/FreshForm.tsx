import { type ComponentType, useLayoutEffect, useRef, useState } from 'react';

import { useAuth } from '@/core/session/AuthProvider';

export type FreshFormProps = { startAfresh: () => void };

/** Holds a form that calls `useOtherLogin`. */
export function FreshForm({ Form }: { Form: ComponentType<FreshFormProps> }) {
  const [attempt, setAttempt] = useState(0);
  return <Form key={attempt} startAfresh={() => setAttempt(attempt + 1)} />;
}

/**
 * What one person has entered is not for the next one at this phone: tells when a login begins or ends, but for the one
 * that the form itself begins.
 */
export function useOtherLogin(isRegistering: boolean, onOther: () => void) {
  const { session, login } = useAuth();
  const owner = session ? login : 0;
  const before = useRef({ owner, isRegistering });

  useLayoutEffect(() => {
    // A registration begins a login, and never ends one.
    const isOwn = before.current.isRegistering && owner !== 0;
    if (owner !== before.current.owner && !isOwn) onOther();
    before.current = { owner, isRegistering };
  });
}
