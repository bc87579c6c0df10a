/*
 * Lets an academy's managers write a new announcement or go on with a stored draft. The route's
 * `announcementId` decides which: without one only the batches are loaded, with one the batches
 * and the draft together. Both ways lead to `AnnouncementEditor`, but an announcement that is
 * already published gets a refusal instead. The session is checked before either branch mounts, so
 * nothing is loaded for anybody else.
 */
import { announcementApi } from '@/core/api/announcementApi';
import { operationsApi } from '@/core/api/operationsApi';
import { useLoad } from '@/core/data/useLoad';
import { useSubject } from '@/core/data/useSubject';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { isAcademyManager } from '@/core/session/roles';
import { FailureCard } from '@/ui/loading/FailureCard';
import { LoadCard } from '@/ui/loading/LoadCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';

import { AnnouncementEditor } from './AnnouncementEditor';
import { EditorHeader } from './EditorHeader';

/** Writes a new announcement, or goes on with a draft. The screen stays on the stack when it is opened for another. */
export function PartnerAnnouncementCreateScreen() {
  const { session } = useAuth();
  const { params, key } = useSubject(useRouteParams('/partner-announcement-create'), (wanted) => wanted.announcementId);
  const { announcementId } = params;

  if (!session?.academyId || !isAcademyManager(session)) {
    return (
      <AppScreen>
        <StateCard
          icon="lock-outline"
          title="Academy admin access required"
          body="Only academy owners and admins can create announcements."
        />
      </AppScreen>
    );
  }
  const { academyId, accessToken } = session;
  // Another academy or another `key` remounts the branch, so text typed for one announcement can't
  // carry over into the next. The access token stays out of the key: a new token must not throw
  // away what is being written.
  return announcementId ? (
    <StoredDraft key={`${academyId} ${key}`} {...{ announcementId, academyId, accessToken }} />
  ) : (
    <NewAnnouncement key={`${academyId} ${key}`} {...{ academyId, accessToken }} />
  );
}

type Workplace = { academyId: string; accessToken: string };

const failure = 'Unable to prepare the announcement form.';

function NewAnnouncement(workplace: Workplace) {
  const { academyId, accessToken } = workplace;
  // The load is passed on as it is, so the editor opens before the batches have arrived.
  const batches = useLoad(operationsApi.listBatches, [academyId, accessToken], { failure });
  return <AnnouncementEditor {...workplace} batches={batches} />;
}

const loadDraft = async (academyId: string, announcementId: string, accessToken: string) => {
  // Both requests run side by side, and one failure fails the whole load.
  const [batches, draft] = await Promise.all([
    operationsApi.listBatches(academyId, accessToken),
    announcementApi.getForAcademy(academyId, announcementId, accessToken),
  ]);
  return { batches, draft };
};

function StoredDraft({ announcementId, ...workplace }: Workplace & { announcementId: string }) {
  const { academyId, accessToken } = workplace;
  const load = useLoad(loadDraft, [academyId, announcementId, accessToken], { failure });
  const { draft, batches } = load.data ?? {};
  if (draft && !draft.published_at) {
    // `data` is narrowed to the batches, the shape that a new announcement passes too; the rest
    // still belongs to the joint load.
    return <AnnouncementEditor {...workplace} draft={draft} batches={{ ...load, data: batches }} />;
  }
  // Reached while loading, after a failure, and for an announcement that is already out.
  return (
    <AppScreen header={<EditorHeader title="EDIT ANNOUNCEMENT" />}>
      {draft ? (
        <FailureCard title="Could not open announcement" reason="Published announcements cannot be edited." />
      ) : (
        <LoadCard load={load} loading="Loading announcement" failure="Could not open announcement" />
      )}
    </AppScreen>
  );
}
