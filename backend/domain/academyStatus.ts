import { type AcademyRecord } from './academies';

/** Whether players can find the academy, and buy its plans. */
export const isOpenToPlayers = ({ onboarding_status, operational_status }: AcademyRecord) =>
  onboarding_status === 'approved' && operational_status === 'active';
