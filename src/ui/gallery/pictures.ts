import { Asset } from 'expo-asset';

import { KEVRANDO_HERO_SOURCE } from '@/ui/picture/brandImages';

/** The whole address, for a path would be taken for one of the backend's. */
export const photo = new URL(Asset.fromModule(KEVRANDO_HERO_SOURCE).uri, location.href).href;

/** Fails to load without a complaint of the browser. */
export const broken = 'data:image/png;base64,broken';
