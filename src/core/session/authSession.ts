import { type AcademyOnboardingStatus, type AcademyOperationalStatus } from '@/core/api/records/academy';
import { type PrimaryRole } from '@/core/api/records/account';
import { type StaffPermissions, type StaffRole, type StaffStatus } from '@/core/api/records/staff';

/** Who is signed in, and for whom or where: at most one per edition and device. */
export type AuthSession = {
  accessToken: string;
  refreshToken: string;
  /** By the device's clock, in milliseconds. */
  expiresAt: number;
  primaryRole: PrimaryRole;
  formerAcademyOwner?: boolean;
  /** All players that a login of the player edition may act for. */
  playerIds?: string[];
} & Partial<ActivePlayer> &
  Partial<ActiveAcademy>;

/** The player that a login of the player edition acts for. */
export type ActivePlayer = {
  playerId: string;
  playerName: string;
  playerProfileImageUrl: string | null;
};

/** The academy that a login of the partner edition works in, and what it may do there. */
export type ActiveAcademy = {
  academyId: string;
  academyName: string;
  /** Sport ids, separated by commas. */
  academySportType: string;
  academyOnboardingStatus: AcademyOnboardingStatus;
  academyOperationalStatus?: AcademyOperationalStatus;
  academyReviewSubmissionVersion?: number;
  staffRole: StaffRole;
  academyStaffStatus?: StaffStatus;
  staffPermissions: StaffPermissions;
};
