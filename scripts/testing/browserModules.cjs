// Lets a test that runs in Node import any module of the app: it gets the browser's side of each pair of twins.
const Module = require('node:module');
const { existsSync } = require('node:fs');

const standIns = {
  'react-native': 'react-native-web',
  'expo-constants': require.resolve('./expoConstants.cjs'),
  'expo-router': require.resolve('./expoRouter.cjs'),
  'expo-router/react-navigation': require.resolve('./expoRouter.cjs'),
  '@expo/vector-icons/MaterialCommunityIcons': require.resolve('./icons.cjs'),
};

const resolve = Module._resolveFilename;
Module._resolveFilename = function (request, ...rest) {
  const file = resolve.call(this, standIns[request] ?? request, ...rest);
  const twin = file.replace(/\.(tsx?)$/, '.web.$1');
  return twin !== file && !file.includes('node_modules') && existsSync(twin) ? twin : file;
};
