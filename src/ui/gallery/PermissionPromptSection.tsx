/*
 * Draws permission prompts as cards and answers them by hand. `ask` gives the permission queue a
 * callback that adds a card and then waits; pressing "Allow" resolves that wait, the card goes,
 * and the callback ends.
 */
import { useState } from 'react';

import { type PermissionKind, requestRuntimePermission } from '@/core/device/permissionQueue';
import { Button } from '@/ui/button/Button';
import { StateCard } from '@/ui/loading/StateCard';

import { Sample } from './Sample';

type Prompt = { kind: PermissionKind; answer: () => void };

/** Stands in for the system's own prompts, which a browser doesn't show. */
export function PermissionPromptSection() {
  const [prompts, setPrompts] = useState<Prompt[]>([]);

  const ask = (kind: PermissionKind) =>
    requestRuntimePermission(kind, async () => {
      // The promise's own resolver is stored as `answer`, so this line holds until the card is
      // pressed.
      await new Promise<void>((answer) => setPrompts((open) => [...open, { kind, answer }]));
      setPrompts((open) => open.filter((prompt) => prompt.kind !== kind));
    });

  return (
    <Sample name="Two at the same moment come one after the other">
      <Button
        tone="ghost"
        disabled={prompts.length > 0}
        onPress={() => {
          // Neither call is awaited, so the second request is made while the first is still open.
          void ask('location');
          void ask('notifications');
        }}
      >
        Ask for location and notifications
      </Button>
      {prompts.map(({ kind, answer }) => (
        <StateCard
          key={kind}
          icon="shield-key-outline"
          title={`Allow ${kind}?`}
          actionLabel="Allow"
          actionIcon="check"
          onAction={answer}
        />
      ))}
    </Sample>
  );
}
