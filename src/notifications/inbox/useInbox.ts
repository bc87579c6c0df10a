import { useState } from 'react';

import { notificationApi } from '@/core/api/notificationApi';
import { type Notification } from '@/core/api/records/notification';
import { type Page } from '@/core/api/records/page';
import { useAction } from '@/core/data/useAction';
import { type PageRequest, usePagedList } from '@/core/data/usePagedList';

export type InboxFilter = 'all' | 'unread';

type InboxPage = Page<Notification> & { filter: InboxFilter; unread_count: number };

async function loadPage(
  { cursor }: PageRequest,
  accessToken: string,
  { filter }: { filter: InboxFilter },
): Promise<InboxPage> {
  const { notifications: data, ...page } = await notificationApi.list(accessToken, {
    unread_only: filter === 'unread',
    page_size: 20,
    cursor,
  });
  return { ...page, data, filter };
}

/** The notifications of one login, as far as they are listed, and what the user does to them. */
export function useInbox(accessToken: string) {
  const [filter, setFilter] = useState<InboxFilter>('all');
  const { newestPage, items, edit, change, reload, ...list } = usePagedList(loadPage, [accessToken, { filter }], {
    failure: 'Unable to load notifications.',
    moreFailure: 'Unable to load older notifications.',
  });

  const readAll = async () => {
    await notificationApi.markAllRead(accessToken);
    edit((pages) => pages.map(allRead));
  };
  const { error, say, ...markAllRead } = useAction(readAll, { failure: 'Unable to mark notifications as read.' });

  return {
    filter,
    /** Those of the other filter are kept until the new ones come, and are none of these. */
    notifications: newestPage?.filter === filter ? items : [],
    unreadCount: newestPage?.unread_count ?? 0,
    load: { ...list, error: error ?? list.error },
    markAllRead,
    /** Why something else that the user did has failed. */
    say,

    reload: () => {
      say();
      return reload();
    },

    show: (wanted: InboxFilter) => {
      if (wanted === filter) return;
      say();
      setFilter(wanted);
    },

    /** The invitation in it has been answered. */
    setStatus: (id: string, related_entity_status: string) => change(id, { related_entity_status }),

    /** Answers the backend's copy; fails when that can't be had. */
    markRead: async (id: string) => {
      const answer = await notificationApi.markRead(id, accessToken);
      edit((pages) => withRead(pages, answer));
      return answer;
    },
  };
}

export type Inbox = ReturnType<typeof useInbox>;

/** The backend's copy takes the place of the one that was listed, and none among the unread ones. */
function withRead(pages: InboxPage[], answer: Notification) {
  const isMeant = ({ id }: Notification) => id === answer.id;
  const wasUnread = pages.some(({ data }) => data.some((listed) => isMeant(listed) && listed.read_at == null));
  return pages.map((page) => ({
    ...page,
    unread_count: wasUnread ? Math.max(0, page.unread_count - 1) : page.unread_count,
    data:
      page.filter === 'unread'
        ? page.data.filter((listed) => !isMeant(listed))
        : page.data.map((listed) => (isMeant(listed) ? answer : listed)),
  }));
}

function allRead(page: InboxPage): InboxPage {
  const read_at = new Date().toISOString();
  return page.filter === 'unread'
    ? { ...page, unread_count: 0, data: [], has_more: false }
    : { ...page, unread_count: 0, data: page.data.map((listed) => (listed.read_at ? listed : { ...listed, read_at })) };
}
