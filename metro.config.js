const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { exp } = getConfig(__dirname, { isPublicConfig: true });

// A browser's bundle carries the app configuration in one of its modules. Written there only when all modules have come
// out of the cache, it can't be that of another build, and both editions share one cache.
process.env.APP_MANIFEST = 'app configuration';
const { customSerializer } = config.serializer;
config.serializer.customSerializer = (entry, polyfills, graph, options) => {
  const constants = [...graph.dependencies.values()].find(({ path }) => path.endsWith('ExponentConstants.web.js'));
  for (const { data } of constants?.output ?? []) {
    data.code = data.code.replace(/(['"])app configuration\1/, () => JSON.stringify(JSON.stringify(exp)));
  }
  return customSerializer(entry, polyfills, graph, options);
};

// A module runs when it is first used, so the start costs the same however many screens there are.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Each edition has its own tabs alone: both have a "home", and the address in a browser doesn't say whose it is.
const otherTabs = exp.extra.appVariant === 'partner' ? /src\/app\/(\(player\)\/|plans\.tsx)/ : /src\/app\/\(coach\)\//;

// Only the app: tests, the backend and scripts are never bundled.
config.resolver.blockList = [config.resolver.blockList, /\.test\.tsx?$/, otherTabs].flat().filter(Boolean);

module.exports = config;
