const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

// Expo's `fetch` takes an answer that breaks off on its way to a phone for a whole one; React Native's own fails.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

const config = getDefaultConfig(__dirname);

// A bundle carries the setting above, and a browser's the app configuration too: each edition needs its own. Metro's
// cache knows of neither.
const { exp } = getConfig(__dirname, { isPublicConfig: true });
config.cacheVersion = createHash('sha256')
  .update(JSON.stringify([exp, process.env.EXPO_PUBLIC_USE_RN_FETCH]))
  .digest('hex');

// A module runs when it is first used, so the start costs the same however many screens there are.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Each edition has its own routes alone: the router compiles all it knows at each navigation, and both have a "home".
const own = exp.extra.appVariant === 'partner' ? 'partner' : 'player';
const { accessGroups } = require('tsx/cjs/api').require('./src/core/navigation/accessGroups.ts', __filename);
const otherRoutes = accessGroups
  .filter(({ edition = own }) => edition !== own)
  .flatMap(({ routes }) => routes.map((route) => route.replace(/[[\]()]/g, '\\$&')));
const otherTabs = own === 'partner' ? '\\(player\\)/_layout' : '\\(coach\\)/_layout';
const otherFiles = new RegExp(`/src/app/(${[...otherRoutes, otherTabs].join('|')})\\.tsx$`);

// Only the app: tests, the backend and scripts are never bundled.
config.resolver.blockList = [config.resolver.blockList, /\.test\.tsx?$/, otherFiles].flat().filter(Boolean);

// A phone has the fonts in the app itself, and draws none of the system's own controls, which the router could.
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'android' && /\.ttf$|^@expo\/ui(\/|$)/.test(name)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

module.exports = config;
