/** `canAskAgain`: the system would still show its question; otherwise only its settings can grant the permission. */
export type Permission = { granted: boolean; canAskAgain: boolean };
