import { createCount } from '@/core/data/createCount';

/**
 * Marks that have ended after their list was left: what the next screen has loaded by then may lack them. As an option of
 * what is loaded of marks, their count loads it anew.
 */
export const lateMarks = createCount();
