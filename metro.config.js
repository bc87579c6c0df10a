const { join } = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const { iconFiles } = require('./scripts/icons.cjs');

// Expo's `fetch` takes an answer that breaks off on its way to a phone for a whole one; React Native's own fails.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

const config = getDefaultConfig(__dirname);

// Both editions share what is compiled, which halves the time of their builds. Only a browser's bundle has the app's
// configuration in a module: that one is compiled each time.
config.cacheVersion = 'react-native-fetch';
for (const store of config.cacheStores) {
  const keep = store.set.bind(store);
  const hasConfiguration = ({ data }) => data.code?.includes('supportEmail');
  store.set = (key, compiled) => (compiled.output?.some(hasConfiguration) ? undefined : keep(key, compiled));
}

// A module runs when it is first used, so the start costs the same however many screens there are.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Each edition has its own routes alone: the router compiles all it knows at each navigation, and both have a "home".
const own = process.env.APP_VARIANT === 'partner' ? 'partner' : 'player';
const { accessGroups } = require('tsx/cjs/api').require('./src/core/navigation/accessGroups.ts', __filename);
const otherRoutes = accessGroups
  .filter(({ edition = own }) => edition !== own)
  .flatMap(({ routes }) => routes.map((route) => route.replace(/[[\]()]/g, '\\$&')));
const otherTabs = own === 'partner' ? '\\(player\\)/_layout' : '\\(coach\\)/_layout';
const otherFiles = new RegExp(`/src/app/(${[...otherRoutes, otherTabs].join('|')})\\.tsx$`.replaceAll('/', '[\\\\/]'));

// Only the app: tests, the backend and scripts are never bundled.
config.resolver.blockList = [config.resolver.blockList, /\.test\.tsx?$/, otherFiles].flat().filter(Boolean);

// A phone has the fonts in the app itself, and draws no controls or symbols of the system, as the router could.
const { font, glyphs } = iconFiles();
config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'android' && /\.ttf$|^(@expo\/ui|expo-symbols)(\/|$)/.test(name)) return { type: 'empty' };
  if (name.endsWith('/MaterialCommunityIcons.ttf')) return { type: 'assetFiles', filePaths: [join(__dirname, font)] };
  if (name.endsWith('/MaterialCommunityIcons.json')) return { type: 'sourceFile', filePath: join(__dirname, glyphs) };
  return context.resolveRequest(context, name, platform);
};

module.exports = config;
