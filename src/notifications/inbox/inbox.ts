import { errorText } from '@/core/api/errorText';
import { notificationApi } from '@/core/api/notificationApi';
import { type Notification, type NotificationPage } from '@/core/api/records/notification';
import { appendUniqueById } from '@/core/domain/lists';
import { createStore } from '@/core/store';

export type InboxFilter = 'all' | 'unread';

type InboxState = {
  filter: InboxFilter;
  notifications: Notification[];
  unreadCount: number;
  /** Asks for older ones; none when all are listed. */
  cursor?: string;
  isLoading: boolean;
  isLoadingOlder: boolean;
  isMarkingAllRead: boolean;
  /** Why the last load or answer failed. */
  error?: string;
  olderError?: string;
};

const PAGE = 20;

/** The notifications of one login, as far as they are listed, and what the user does to them. */
export function createInbox() {
  const { getState, subscribe, change } = createStore<InboxState>({
    filter: 'all',
    notifications: [],
    unreadCount: 0,
    isLoading: true,
    isLoadingOlder: false,
    isMarkingAllRead: false,
  });
  /** Count the loads from the start, and the changes made here, of which an answer on its way knows nothing. */
  let load = 0;
  let edits = 0;

  const ask = (accessToken: string, cursor?: string) =>
    notificationApi.list(accessToken, { unread_only: getState().filter === 'unread', page_size: PAGE, cursor });
  const rest = ({ has_more, next_cursor }: NotificationPage) => ({
    cursor: (has_more && next_cursor) || undefined,
  });

  /** Only the newest load counts. */
  async function loadFirst(accessToken: string) {
    const own = (load += 1);
    change({ isLoading: true, isLoadingOlder: false, error: undefined, olderError: undefined });
    try {
      const page = await ask(accessToken);
      if (own !== load) return;
      change({ notifications: page.notifications, unreadCount: page.unread_count, isLoading: false, ...rest(page) });
    } catch (reason) {
      if (own === load) change({ error: errorText(reason, 'Unable to load notifications.'), isLoading: false });
    }
  }

  /** The list may have been asked for before the change, and would undo it. */
  function edit(accessToken: string, changes: Partial<InboxState>) {
    edits += 1;
    change(changes);
    if (getState().isLoading) void loadFirst(accessToken);
  }

  const changed = (id: string, changes: Partial<Notification>) =>
    getState().notifications.map((listed) => (listed.id === id ? { ...listed, ...changes } : listed));

  return {
    getState,
    subscribe,
    load: loadFirst,

    loadOlder: async (accessToken: string) => {
      const { cursor, isLoading, isLoadingOlder } = getState();
      if (!cursor || isLoading || isLoadingOlder) return;
      const [own, editsBefore] = [load, edits];
      change({ isLoadingOlder: true, olderError: undefined });
      try {
        const page = await ask(accessToken, cursor);
        if (own !== load) return;
        const { notifications, unreadCount } = getState();
        change({
          notifications: appendUniqueById(notifications, page.notifications),
          unreadCount: edits === editsBefore ? page.unread_count : unreadCount,
          isLoadingOlder: false,
          ...rest(page),
        });
      } catch (reason) {
        const olderError = errorText(reason, 'Unable to load older notifications.');
        if (own === load) change({ olderError, isLoadingOlder: false });
      }
    },

    show: async (filter: InboxFilter, accessToken: string) => {
      if (filter === getState().filter) return;
      change({ filter, notifications: [], cursor: undefined });
      await loadFirst(accessToken);
    },

    /** The invitation in it has been answered. */
    setStatus: (id: string, related_entity_status: string, accessToken: string) =>
      edit(accessToken, { notifications: changed(id, { related_entity_status }) }),

    /** Answers the backend's copy; fails when that can't be had. */
    markRead: async (notification: Notification, accessToken: string) => {
      const answer = await notificationApi.markRead(notification.id, accessToken);
      const { filter, notifications, unreadCount } = getState();
      const wasUnread = notifications.some(({ id, read_at }) => id === answer.id && read_at === null);
      edit(accessToken, {
        notifications:
          wasUnread && filter === 'unread'
            ? notifications.filter(({ id }) => id !== answer.id)
            : changed(answer.id, answer),
        unreadCount: wasUnread ? Math.max(0, unreadCount - 1) : unreadCount,
      });
      return answer;
    },

    markAllRead: async (accessToken: string) => {
      const { isMarkingAllRead, unreadCount } = getState();
      if (isMarkingAllRead || unreadCount === 0) return;
      change({ isMarkingAllRead: true, error: undefined });
      try {
        await notificationApi.markAllRead(accessToken);
        const now = new Date().toISOString();
        const { filter, notifications } = getState();
        const read = notifications.map((listed) => ({ ...listed, read_at: listed.read_at ?? now }));
        edit(accessToken, {
          unreadCount: 0,
          ...(filter === 'unread' ? { notifications: [], cursor: undefined } : { notifications: read }),
        });
      } catch (reason) {
        change({ error: errorText(reason, 'Unable to mark notifications as read.') });
      }
      change({ isMarkingAllRead: false });
    },

    /** Why something else could not be done. */
    setError: (error?: string) => change({ error }),
  };
}

export type Inbox = ReturnType<typeof createInbox>;
