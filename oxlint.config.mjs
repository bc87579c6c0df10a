import { readdirSync } from 'node:fs';

/** Arrows go one way: app and shell → features → ui → core → platform. */
const layers = ['app', 'shell', 'ui', 'core', 'platform'];
const features = readdirSync(`${import.meta.dirname}/src`).filter((name) => !layers.includes(name));

const room = (folders, message) => ({ group: folders.map((folder) => `@/${folder}/**`), message });
const neighbours = { regex: '^\\.\\./', message: "Write '@/folder/module' for a module of another folder." };
/** A feature without screens, whose pieces are all there for others. */
const common = 'payments';
const otherFeatures = (own) => ({
  group: features
    .filter((name) => name !== own && name !== common)
    .flatMap((name) => [`@/${name}/**`, `!@/${name}/shared/**`]),
  message: "Another feature shows what is in its folder 'shared' alone.",
});
const above = {
  features: room(['app', 'shell'], 'Features know neither the routes nor the shell.'),
  ui: room(['app', 'shell', ...features], 'The screen kit knows no feature.'),
  core: room(['app', 'shell', 'ui', ...features], 'The core draws nothing and knows no feature.'),
  platform: room(['app', 'shell', 'ui', 'core', ...features], 'The platform knows nothing of the app.'),
};
const calls = {
  group: ['@/core/api/*Api'],
  message: 'The screen kit calls no backend: let the screen hand the data in.',
};
const server = { group: ['@backend/**', 'hono', 'hono/**', 'zod'], message: 'The app never contains the backend.' };

const phone = [
  'expo-clipboard',
  'expo-constants',
  'expo-device',
  'expo-file-system',
  'expo-file-system/legacy',
  'expo-image-picker',
  'expo-intent-launcher',
  'expo-linking',
  'expo-location',
  'expo-notifications',
  'expo-print',
  'expo-secure-store',
  'expo-sharing',
  'expo-splash-screen',
  'react-native-razorpay',
].map((name) => ({ name, message: "The phone's services are reached through '@/platform'." }));
const phoneParts = {
  name: 'react-native',
  importNames: ['Alert', 'AppState', 'Clipboard', 'Linking', 'PermissionsAndroid', 'Share'],
  message: "The phone's services are reached through '@/platform'.",
};
const pictures = [
  { name: 'expo-image', message: "Use 'Picture' from '@/ui/picture'." },
  { name: 'react-native', importNames: ['Image', 'ImageBackground'], message: "Use 'Picture' from '@/ui/picture'." },
];
const kitParts = {
  name: 'react-native',
  importNames: [...phoneParts.importNames, 'Text', 'TextInput', 'RefreshControl', 'Button'],
  message: "Use the kit's own from '@/ui', and '@/platform' for the phone's services.",
};

const typedRoutes = {
  name: 'expo-router',
  importNames: ['Href', 'Link', 'Redirect', 'useGlobalSearchParams', 'useLocalSearchParams'],
  message: "'@/core/navigation' knows each route with its parameters.",
};
const untypedOpenings = ['push', 'replace', 'navigate', 'back'].map((property) => ({
  object: 'router',
  property,
  message: "Use '@/core/navigation/routeHelpers', which know the parameters, who may open a route, and hasty fingers.",
}));

const youngMethods = ['toSorted', 'toReversed', 'toSpliced', 'with'].map((property) => ({
  property,
  message: 'The engine of a phone may lack it: change a copy.',
}));

const imports = (patterns, paths) => ({
  'no-restricted-imports': ['error', { patterns: [neighbours, ...patterns], paths }],
});
const folder = (name, patterns, paths) => ({ files: [`src/${name}/**`], rules: imports([...patterns, server], paths) });

export default {
  plugins: ['typescript', 'react', 'import', 'unicorn', 'oxc'],
  jsPlugins: ['./scripts/lint/phone.mjs', './scripts/lint/kit.mjs', './scripts/lint/machines.mjs'],
  categories: { correctness: 'error', suspicious: 'error' },
  ignorePatterns: ['dist', 'android', '.expo'],
  rules: {
    'machines/no-twin-by-case': 'error',
    'no-underscore-dangle': 'off',
    // A small function stands where it is read.
    'unicorn/consistent-function-scoping': 'off',
    // It asks for one of the methods above.
    'unicorn/no-array-sort': 'off',
    // A field of a record that may be null may also be missing.
    eqeqeq: ['error', 'always', { null: 'never' }],
    'no-console': 'error',
    'react/react-in-jsx-scope': 'off',
    'react/exhaustive-deps': 'error',
    'react/rules-of-hooks': 'error',
    // What the compiler passes over would be drawn anew each time.
    'react/todo': 'error',
    'react/style-prop-object': ['error', { allow: ['StatusBar'] }],
    'import/no-cycle': 'error',
    'import/no-unassigned-import': 'off',
    'typescript/no-explicit-any': 'error',
    'typescript/no-unnecessary-type-parameters': 'off',
    'typescript/no-unsafe-type-assertion': 'off',
    'typescript/no-floating-promises': [
      'error',
      {
        allowForKnownSafeCalls: [{ from: 'package', package: 'node:test', name: ['test', 'it', 'describe', 'suite'] }],
      },
    ],
    'typescript/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
  },
  overrides: [
    ...features.map((name) =>
      folder(name, [above.features, otherFeatures(name)], [...phone, ...pictures, kitParts, typedRoutes]),
    ),
    { files: features.map((name) => `src/${name}/**`), rules: { 'kit/no-own-type': 'error' } },
    folder('shell', [], [...phone, ...pictures, kitParts, typedRoutes]),
    folder('app', [], [...phone, ...pictures, kitParts]),
    folder('ui', [above.ui, calls], [...phone, ...pictures, phoneParts, typedRoutes]),
    folder('ui/picture', [above.ui, calls], [...phone, phoneParts, typedRoutes]),
    folder('core', [above.core], [...phone, phoneParts]),
    folder('platform', [above.platform], []),
    // Its tests sign in at the real backend.
    {
      files: ['src/core/session/**/*.test.ts', 'src/core/session/testing/**'],
      rules: imports([above.core], [...phone, phoneParts]),
    },
    // So do those in which requests get lost at random.
    {
      files: ['src/**/*.random.test.ts', 'src/payments/testing/**'],
      rules: imports([], [...phone, phoneParts]),
    },
    {
      files: ['src/**'],
      rules: {
        'phone/no-relative-height': 'error',
        'no-restricted-properties': ['error', ...youngMethods, ...untypedOpenings],
      },
    },
    {
      files: ['src/core/navigation/**', 'src/platform/**'],
      rules: { 'no-restricted-properties': ['error', ...youngMethods] },
    },
    { files: ['src/**/*.test.*'], rules: { 'no-restricted-properties': 'off' } },
    {
      files: ['backend/**', 'e2e/**'],
      rules: { 'no-console': 'off', eqeqeq: ['error', 'always', { null: 'ignore' }], ...imports([], []) },
    },
    { files: ['scripts/**'], rules: { 'no-console': 'off' } },
  ],
};
