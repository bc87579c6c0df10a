import { createQueue } from '@/platform/queue';

export type PermissionKind = 'camera' | 'media-library' | 'notifications' | 'location';

const inTurn = createQueue();

/** The phone is asked for one thing at a time, in the order of the calls. Answers what the prompt answers. */
export const requestRuntimePermission = <Answer>(_kind: PermissionKind, prompt: () => Promise<Answer>) =>
  inTurn(prompt);
