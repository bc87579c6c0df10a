import { type Route } from '@/core/navigation/routes';

type Subject = { id: string };

/** The way back to the list, which keeps its own. */
const listRoute = (from: Route | undefined): Route => ({ pathname: '/partner-tournaments', params: { from } });

/** A tournament as players will see it. */
export const previewOf = ({ id }: Subject, listFrom: Route | undefined): Route => ({
  pathname: '/tournament/[id]',
  params: { id, preview: 'partner', from: listRoute(listFrom) },
});

export const editorOf = ({ id }: Subject, listFrom: Route | undefined): Route => ({
  pathname: '/partner-tournament-draft',
  params: { tournamentId: id, listFrom },
});

export const entriesOf = ({ id }: Subject, listFrom: Route | undefined): Route => ({
  pathname: '/partner-tournament-overview',
  params: { tournamentId: id, listFrom },
});
