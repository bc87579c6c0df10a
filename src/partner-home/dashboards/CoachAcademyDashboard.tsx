import { type TrainingSession } from '@/core/api/records/attendance';
import { type Batch } from '@/core/api/records/batch';
import { type Enrollment } from '@/core/api/records/enrollment';
import { HeadingText } from '@/ui/text/HeadingText';

type CoachAcademyDashboardProps = {
  academyId: string;
  /** The coach's own. */
  batches: Batch[];
  /** The academy's active ones, 100 at most. */
  enrollments: Enrollment[];
  /** The scheduled ones of the coach's batches. */
  sessions: TrainingSession[];
  presentToday: number;
  currentTime: Date;
};

/** For a coach of an academy. */
export const CoachAcademyDashboard = (_props: CoachAcademyDashboardProps) => <HeadingText>Dashboard</HeadingText>;
