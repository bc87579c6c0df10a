import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { type AuthSession } from '@/core/session/authSession';
import { MenuPanel } from '@/ui/card/MenuPanel';
import { SignInCard } from '@/ui/loading/SignInCard';
import { StateCard } from '@/ui/loading/StateCard';
import { AppScreen } from '@/ui/screen/AppScreen';

import { entriesOf, menuSections, type SectionName } from './menuSections';
import { SectionHeader } from './SectionHeader';
import { WorkspacesScreen } from './WorkspacesScreen';

export function PartnerMoreSectionScreen() {
  const { session, login } = useAuth();
  const { section } = useRouteParams('/partner-more-section');
  if (!session) {
    return (
      <AppScreen>
        <SignInCard title="Account access needed" action="Sign in">
          Sign in to open these options.
        </SignInCard>
      </AppScreen>
    );
  }
  if (section === 'workspaces') return <WorkspacesScreen key={login} session={session} />;
  if (section) return <MenuSectionScreen name={section} session={session} />;
  return (
    <AppScreen>
      <SectionHeader title="MORE" />
      <StateCard icon="menu-open" title="Section unavailable" body="Return to More and choose an option." />
    </AppScreen>
  );
}

function MenuSectionScreen({ name, session }: { name: SectionName; session: AuthSession }) {
  const { identifier } = useRouteParams('/partner-more-section');
  const section = menuSections[name];
  const { title, subtitle, isOfAcademy, refusal } = section;
  const entries = entriesOf(section, {
    session,
    identifier: identifier || undefined,
    from: { pathname: '/partner-more-section', params: { section: name } },
  });
  return (
    <AppScreen>
      <SectionHeader title={title} subtitle={(isOfAcademy && session.academyName) || subtitle} />
      {entries ? (
        <MenuPanel entries={entries} />
      ) : (
        <StateCard icon="shield-lock-outline" title="Options unavailable" body={refusal} />
      )}
    </AppScreen>
  );
}
