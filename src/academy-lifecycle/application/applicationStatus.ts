import { type AcademyOnboardingStatus } from '@/core/api/records/academy';
import { type StaffStatus } from '@/core/api/records/staff';
import { sports } from '@/core/domain/sports';
import { titleCase } from '@/core/format';
import { type AuthSession } from '@/core/session/authSession';
import { type TagTone } from '@/ui/card/Tag';
import { type IconName } from '@/ui/text/Icon';

export type ApplicationStatus = {
  icon: IconName;
  title: string;
  badge: string;
  /** Of the badge, unless all goes well. */
  tone?: TagTone;
  text: string;
  /** What who may change the application does about it. */
  edit?: string;
  /** It isn't about the application any more. */
  isOver?: boolean;
};

const drafts = {
  saved: {
    icon: 'file-document-edit-outline',
    title: 'Academy Draft Saved',
    badge: 'Draft saved',
    text: 'The application is no longer in the review queue. Your details are saved and ready whenever you want to edit and submit again.',
    edit: 'Continue application',
  },
  unconfirmed: {
    icon: 'map-marker-alert-outline',
    title: 'Academy Draft Saved',
    badge: 'Location needed',
    text: 'Your academy details are saved. Confirm the main branch location before submitting the application for review.',
    edit: 'Continue application',
  },
} satisfies Record<string, ApplicationStatus>;

const underReview: ApplicationStatus = {
  icon: 'timer-sand',
  title: 'Application Under Review',
  badge: 'Pending',
  text: 'Your academy profile has been submitted. Our team is reviewing the details; this usually takes 24–48 hours.',
};

const statuses: Partial<Record<AcademyOnboardingStatus, ApplicationStatus>> = {
  pending_review: { ...underReview, edit: 'Review or edit application' },
  rejected: {
    icon: 'file-document-alert-outline',
    title: 'Application Needs Updates',
    badge: 'Needs update',
    tone: 'danger',
    text: 'The application needs changes before it can be approved. Update the submitted information and send it for review again.',
    edit: 'Update and resubmit',
  },
  suspended: {
    icon: 'shield-alert-outline',
    title: 'Workspace Access Paused',
    badge: 'Suspended',
    tone: 'danger',
    text: 'This academy workspace is temporarily unavailable. Contact Kevrando support for the reason and the next steps.',
  },
  approved: {
    icon: 'check-decagram-outline',
    title: 'Academy Approved',
    badge: 'Approved',
    text: 'Your academy has been approved. Refreshing will take you to the dashboard.',
  },
};

const closed: ApplicationStatus = {
  icon: 'office-building-remove-outline',
  title: 'Academy Closed',
  badge: 'Closed',
  tone: 'danger',
  text: 'This academy has closed for good, and nobody works in it any more. Your own account stays. Contact support about its records or an open payment.',
  isOver: true,
};

/** Of who doesn't work there, or not yet. */
const memberships: Partial<Record<StaffStatus, ApplicationStatus>> = {
  inactive: {
    icon: 'account-off-outline',
    title: 'Your Access Has Ended',
    badge: 'Access ended',
    tone: 'danger',
    text: 'You no longer work in this academy. If that is a mistake, ask its owner to invite you again.',
    isOver: true,
  },
  pending: {
    icon: 'account-clock-outline',
    title: 'You Are Invited',
    badge: 'Invited',
    tone: 'danger',
    text: 'Accept the invitation in your notifications, or by the link that you received, to work in this academy.',
    isOver: true,
  },
};

type Standing = Pick<
  AuthSession,
  'academyOnboardingStatus' | 'academyOperationalStatus' | 'academyReviewSubmissionVersion' | 'academyStaffStatus'
>;

/** What keeps a login out of its academy: that it has closed, or the login's own access, before the application. */
export function applicationStatusOf(standing: Standing): ApplicationStatus {
  const { academyOnboardingStatus: status, academyReviewSubmissionVersion: version, academyStaffStatus } = standing;
  if (standing.academyOperationalStatus === 'closed') return closed;
  const membership = academyStaffStatus && memberships[academyStaffStatus];
  if (membership) return membership;
  // A draft that was handed in before has left the review; any other one lacks its place on the map.
  if (status === 'draft') return version ? drafts.saved : drafts.unconfirmed;
  return (status && statuses[status]) ?? underReview;
}

/** "#APP-7C2E-F9", to be named on the phone. */
export function getSubmissionId(academyId: string) {
  const id = academyId.replaceAll('-', '').toUpperCase();
  return `#APP-${id.slice(0, 4)}-${id.slice(-2)}`;
}

/** An academy with several sports has them in one text. */
export function getSportMeta(sport: string | undefined): { name: string; icon: IconName } {
  const known = sports.find(({ id }) => id === sport);
  if (known) return known;
  return { name: titleCase((sport ?? '').replaceAll('-', ' ')) || 'Sport', icon: 'trophy-outline' };
}
