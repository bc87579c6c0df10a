import Constants from 'expo-constants';

/** The settings of `app.config.ts`, as they were when the app was built. */
export const settings: Record<string, string | undefined> = Constants.expoConfig?.extra ?? {};
/** Names the app to the service that delivers its notifications. Without it this device can't be registered. */
export const pushProjectId = settings.pushProjectId?.trim() || Constants.easConfig?.projectId;
export const appName = Constants.expoConfig?.name ?? 'Kevrando';
export const appVersion = Constants.expoConfig?.version ?? '';
