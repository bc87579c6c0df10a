import { loadExperience } from '@/coach-profile/shared/profileEntries';
import { ProfileEntryScreen } from '@/coach-profile/shared/ProfileEntryScreen';
import { useRouteParams } from '@/core/navigation/useRouteParams';

import { ExperienceEditor } from './ExperienceEditor';

export function CoachExperienceEditScreen() {
  const { experienceId, from } = useRouteParams('/coach-experience-edit');
  return (
    <ProfileEntryScreen
      title={experienceId ? 'EDIT COACHING EXPERIENCE' : 'ADD COACHING EXPERIENCE'}
      thing="experience"
      purpose="Log in to manage coaching experience."
      id={experienceId}
      from={from}
      load={loadExperience}
      Editor={ExperienceEditor}
    />
  );
}
