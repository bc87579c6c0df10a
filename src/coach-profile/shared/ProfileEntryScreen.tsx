/*
 * Puts what an editor needs in front of it: a login and, for an entry that exists, its loaded
 * data. Without an access token the login card is shown; with an id, a load card stands there
 * until the data has come; otherwise the Editor gets the header, the token and the way back.
 */
import { useRouter } from 'expo-router';
import { type ComponentType, type ReactNode } from 'react';

import { useLoad } from '@/core/data/useLoad';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { LoadCard } from '@/ui/loading/LoadCard';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { LoginRequired } from './LoginRequired';

export type EntryEditorProps<Entry> = {
  header: ReactNode;
  /** None for a new one. */
  entry?: Entry;
  accessToken: string;
  leave: () => void;
};

type ProfileEntryScreenProps<Entry> = {
  title: string;
  /** "certificate", "experience". */
  thing: string;
  /** What a login is for. */
  purpose: string;
  /** None for a new one. */
  id?: string;
  from?: Route;
  load: (id: string, accessToken: string) => Promise<Entry>;
  Editor: ComponentType<EntryEditorProps<Entry>>;
};

/** Adds something to a list of the coach's profile, or changes one that is there. */
export function ProfileEntryScreen<Entry>({
  title,
  thing,
  purpose,
  id,
  from,
  load,
  Editor,
}: ProfileEntryScreenProps<Entry>) {
  const router = useRouter();
  const { accessToken } = useAuth().session ?? {};
  // Stands before the early return because hooks must run in the same order on each render;
  // without an id or a token it gets a falsy value instead of arguments.
  const entry = useLoad(load, id && accessToken && [id, accessToken], { failure: `Unable to load ${thing}.` });
  if (!accessToken) return <LoginRequired>{purpose}</LoginRequired>;

  const leave = () => navigateBack(router, from, '/coach-profile-edit');
  const header = <ScreenHeader embedded title={title} onBack={leave} />;
  // The key mounts a fresh editor when the id changes, so input for one entry isn't carried over
  // to another.
  if (!id || entry.data) return <Editor key={id} {...{ header, entry: entry.data, accessToken, leave }} />;
  return (
    <AppScreen>
      {header}
      <LoadCard load={entry} loading={`Loading ${thing}`} failure={`Could not load ${thing}`} />
    </AppScreen>
  );
}
