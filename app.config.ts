import type { ExpoConfig } from 'expo/config';

import { iconFiles } from './scripts/icons.cjs';
import type { RoutePath } from './src/core/navigation/routes';

const env = process.env;
const partner = env.APP_VARIANT === 'partner';
const name = partner ? 'Kevrando Partner' : 'Kevrando';

const addresses = ['API_URL', 'MAP_TILE_URL', 'MAP_COPYRIGHT_URL', 'MAP_SEARCH_URL'];

/** What people install can't do without them, though examples or the development machine stand in for some elsewhere. */
const required: Partial<Record<string, string[]>> = {
  preview: ['API_URL'],
  production: [
    // Without it, the next command would make the player edition, perhaps in the partner edition's project.
    'APP_VARIANT',
    ...addresses,
    'LINK_HOST',
    'PUSH_PROJECT_ID',
    'GOOGLE_SERVICES_FILE',
    'SUPPORT_EMAIL',
    'LEGAL_OPERATOR',
    'LEGAL_CONTACT',
    // Higher in each build than in the one before, or the store refuses it.
    'VERSION_CODE',
    // The key that proves who has built the app: the keystore's path from here, its password and the key's name in it.
    'SIGNING_KEY_FILE',
    'SIGNING_KEY_PASSWORD',
    'SIGNING_KEY_ALIAS',
  ],
};
const wanted = required[env.APP_ENVIRONMENT ?? ''] ?? [];
const missing = wanted.filter((setting) => !env[setting]);
const insecure = wanted.filter((setting) => addresses.includes(setting) && !env[setting]?.startsWith('https://'));
if (missing.length > 0) throw new Error(`Builds for ${env.APP_ENVIRONMENT} require ${missing.join(', ')}.`);
if (insecure.length > 0) throw new Error(`Builds for ${env.APP_ENVIRONMENT} require https in ${insecure.join(', ')}.`);

/** The app reads them as `settings` of `src/platform/buildFacts.ts`; what absent ones mean is said where they are used. */
const settings = {
  appVariant: env.APP_VARIANT,
  appEnvironment: env.APP_ENVIRONMENT,
  apiUrl: env.API_URL,
  pushProjectId: env.PUSH_PROJECT_ID,
  supportEmail: env.SUPPORT_EMAIL ?? 'support@example.com',
  legalOperator: env.LEGAL_OPERATOR ?? 'the Kevrando team',
  legalContact: env.LEGAL_CONTACT ?? 'privacy@example.com',
  mapTileUrl: env.MAP_TILE_URL ?? 'https://tiles.example.com',
  mapCopyrightUrl: env.MAP_COPYRIGHT_URL ?? 'https://tiles.example.com',
  mapSearchUrl: env.MAP_SEARCH_URL ?? 'https://maps.example.com',
};

/**
 * Mails ask to open these with a secret in the link. Any app may claim a scheme, but of this host Android verifies that it
 * knows the app.
 */
const mailedScreens: RoutePath[] = [
  // Either edition resets a password.
  '/forgot-password',
  ...(partner ? (['/staff-activate', '/ownership-transfer'] as const) : (['/adult-account-claim'] as const)),
];
const verifiedLinks = {
  action: 'VIEW',
  category: ['BROWSABLE', 'DEFAULT'],
  autoVerify: true,
  data: mailedScreens.map((path) => ({ scheme: 'https', host: env.LINK_HOST, path })),
};

/** In the app itself, so that the first frame has them: the texts' faces by file name, and the icons. */
const fonts = {
  fonts: ['400Regular', '500Medium', '600SemiBold', '700Bold'].map(
    (face) => `node_modules/@expo-google-fonts/geist/${face}/Geist_${face}.ttf`,
  ),
  android: {
    fonts: [{ fontFamily: 'material-community', fontDefinitions: [{ path: iconFiles().font, weight: 400 }] }],
  },
};

const config: ExpoConfig = {
  name,
  slug: 'kevrando',
  version: '1.0.0',
  scheme: partner ? 'kevrando-partner' : 'kevrando',
  platforms: ['android', 'web'],
  orientation: 'portrait',
  userInterfaceStyle: 'dark',
  backgroundColor: '#08100D',
  primaryColor: '#08100D',
  icon: partner ? './assets/icon-partner.png' : './assets/icon.png',
  android: {
    versionCode: Number(env.VERSION_CODE || 1),
    package: partner ? 'com.kevrando.partner' : 'com.kevrando.player',
    adaptiveIcon: {
      ...(partner
        ? { foregroundImage: './assets/adaptive-icon-partner.png', backgroundColor: '#4EFF12' }
        : { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#08100D' }),
      // A themed home screen takes its shape alone.
      monochromeImage: './assets/adaptive-icon.png',
    },
    allowBackup: false,
    intentFilters: env.LINK_HOST ? [verifiedLinks] : [],
    /** Push notifications need the project file of Google's messaging service. */
    googleServicesFile: env.GOOGLE_SERVICES_FILE,
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      // For notifications that an app plans by itself.
      'android.permission.RECEIVE_BOOT_COMPLETED',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    ['expo-router', { sitemap: false, root: env.GALLERY ? 'src/ui/gallery/app' : 'src/app' }],
    ['expo-splash-screen', { image: './assets/splash-icon.png', imageWidth: 200, backgroundColor: '#08100D' }],
    'expo-secure-store',
    ['expo-location', { locationWhenInUsePermission: `${name} uses your location to show academies near you.` }],
    [
      'expo-image-picker',
      {
        photosPermission: `${name} uses your photos for profile pictures and documents that you choose.`,
        cameraPermission: `${name} uses the camera for photos that you take.`,
        microphonePermission: false,
      },
    ],
    [
      'expo-notifications',
      { icon: './assets/notification-icon.png', color: '#4EFF12', defaultChannel: 'kevrando-alerts' },
    ],
    ['expo-font', fonts],
    'expo-status-bar',
    // Unless the icon starts an activity of its own, it ends what lies above the app, such as the payment sheet of somebody
    // who has looked up the bank's message. Only that is wanted: `package.json` keeps the package's native part out.
    ['expo-web-browser', { experimentalLauncherActivity: true }],
    './plugins/appActivity',
    './plugins/appTheme',
    './plugins/documentViewers',
    './plugins/optionalHardware',
    './plugins/releaseSigning',
  ],
  experiments: { reactCompiler: true },
  extra: settings,
};

export default config;
