import { type State } from '@backend/state';

/** Who has had a notification for three days has read it. */
export function seedReading(state: State) {
  const threeDaysAgo = state.clock.instant({ days: 3 });
  for (const notification of state.notifications) {
    if (notification.created_at < threeDaysAgo) notification.read_at = notification.created_at;
  }
}
