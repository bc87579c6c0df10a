const { sep } = require('node:path');

const allOfTheKit = ['react-native-web', 'dist', 'index.js'].join(sep);

module.exports = (api) => {
  api.cache.forever();
  return {
    presets: ['babel-preset-expo'],
    overrides: [
      {
        // In a browser, a part of React Native runs when it is first used, as it does on a phone. All of them together
        // would delay the first paint by a tenth.
        test: (file) => file?.endsWith(allOfTheKit),
        plugins: [['@babel/plugin-transform-modules-commonjs', { lazy: () => true }]],
      },
    ],
  };
};
