import { useSyncExternalStore } from 'react';

import { createStore } from '@/core/store';

const { getState, change, subscribe } = createStore({ count: 0 });

/** A mark has ended after its list was left: what the next screen has loaded by then may lack it. */
export const countLateMark = () => change({ count: getState().count + 1 });

/** For what is loaded of marks: as an option of that, it loads anew when one has come late. */
export const useLateMarks = () => useSyncExternalStore(subscribe, getState).count;
