import { useRouter } from 'expo-router';
import { useState } from 'react';

import { staffApi } from '@/core/api/staffApi';
import { useLoad } from '@/core/data/useLoad';
import { useSettledText } from '@/core/data/useSettledText';
import { useRecentSearches } from '@/core/device/useRecentSearches';
import { formatRoleLabel, type GivenRole } from '@/core/domain/staffRoles';
import { navigateBack, openRoute } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { getStaffListRoute } from '@/staff/shared/staffRoutes';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { RecentSearches } from '@/ui/form/RecentSearches';
import { SearchField } from '@/ui/form/SearchField';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { IconText } from '@/ui/text/IconText';

import { CandidateCard } from './CandidateCard';
import { useFadingTerms } from './useFadingTerms';

const roles = [
  { value: 'coach', label: 'Coaches', icon: 'whistle-outline', all: 'Registered Coaches' },
  { value: 'academy_admin', label: 'Admin + Coach', icon: 'shield-account-outline', all: 'Registered Admin + Coaches' },
] as const;

/** Finds logins of Kevrando Partner who could join the staff. */
export function PartnerStaffSearchScreen() {
  const router = useRouter();
  const { staffFrom } = useRouteParams('/partner-staff-search');
  const { academyId = '', accessToken = '' } = useAuth().session ?? {};
  const [text, setText] = useState('');
  const [role, setRole] = useState<GivenRole>('coach');
  const recent = useRecentSearches('partner_staff');
  const recentTerms = useFadingTerms(recent.terms);

  const typed = text.trim();
  const asked = useSettledText(text);
  const isTooShort = typed.length === 1;
  const isWaiting = !isTooShort && asked !== typed;
  const search = useLoad(
    staffApi.searchCandidates,
    // What stood there before is of no interest any more.
    !isTooShort && !isWaiting && [academyId, { role, q: asked || undefined }, accessToken],
    { failure: 'Unable to search staff profiles.' },
  );

  const submit = () => {
    if (typed.length < 2) return;
    void recent.save(typed);
    void search.reload();
  };

  return (
    <ListScreen
      load={{ ...search, isLoading: search.isLoading || isWaiting }}
      hidesOldRows
      items={search.data}
      keyOf={({ user_id }) => user_id}
      renderItem={(candidate) => (
        <CandidateCard
          candidate={candidate}
          roleLabel={formatRoleLabel(role)}
          onPress={() =>
            openRoute(router, {
              pathname: '/partner-public-staff-profile',
              params: { userId: candidate.user_id, role, query: asked || undefined, staffFrom },
            })
          }
        />
      )}
      loading={{ title: 'Loading staff', body: 'Finding Kevrando Partner profiles.' }}
      failure={{ title: 'Could not search', retryLabel: 'Retry' }}
      empty={isTooShort ? tooShort : nobodyFound}
    >
      <ScreenHeader
        embedded
        title="SEARCH STAFF"
        onBack={() => navigateBack(router, undefined, getStaffListRoute(staffFrom))}
      />
      <SearchField
        label="Find coaches or partner staff"
        value={text}
        onChange={setText}
        onSubmit={submit}
        clearLabel="Clear search text"
      />
      {recentTerms.length > 0 && <RecentSearches terms={recentTerms} onPress={setText} onRemove={recent.remove} />}
      <ChoiceRow choices={roles} chosen={role} onChoose={setRole} />
      <IconText role="heading" look="sectionTitle" icon="account-search-outline">
        {typed ? 'Search Results' : roles.find(({ value }) => value === role)!.all}
      </IconText>
    </ListScreen>
  );
}

const tooShort = {
  icon: 'text-search',
  title: 'Type at least 2 characters',
  body: 'Search by name, email, or Indian mobile number.',
} as const;
const nobodyFound = {
  icon: 'account-question-outline',
  title: 'No registered profile found',
  body: 'Try a different name, email, mobile number, or role filter.',
} as const;
