import { readText, writeText } from '@/platform/secureStore';

/** A decision on an academy's application, and when it was made. */
type Decision = [academyId: string, status: 'approved' | 'rejected', decisionTime: string];

const decisionKey = (...[academyId, status, decisionTime]: Decision) =>
  `kevrando.partner.academy-decision.${academyId}.${status}.${decisionTime.replaceAll(/[^a-zA-Z0-9]/g, '-')}`;

/** Whether the owner has read of it on this device. */
export const hasSeenAcademyDecision = async (...decision: Decision) =>
  (await readText(decisionKey(...decision))) === 'seen';

export const markAcademyDecisionSeen = (...decision: Decision) => writeText(decisionKey(...decision), 'seen');
