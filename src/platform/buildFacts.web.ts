import Constants from 'expo-constants';

import { phone } from './simulatedPhone';

export const settings: Record<string, string | undefined> = Constants.expoConfig?.extra ?? {};
/** Names the app to the service that delivers its notifications. Without it this device can't be registered. */
export const pushProjectId = settings.pushProjectId?.trim() || Constants.easConfig?.projectId;
export const appName = Constants.expoConfig?.name ?? 'Kevrando';
export const appVersion = Constants.expoConfig?.version ?? '';
export const osVersion = 'Browser';
export const developmentHost = Constants.expoConfig?.hostUri;

export const isPhysicalDevice = () => phone.isPhysicalDevice;
