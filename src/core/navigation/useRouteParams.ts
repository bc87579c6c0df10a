import { useRoute } from 'expo-router/react-navigation';

import { readParams } from './address';
import { type RoutePath } from './routes';

/** The parameters that a screen was opened with, by the path that it serves. */
export const useRouteParams = <Path extends RoutePath>(path: Path) => readParams(path, useRoute().params);
