// The app's settings as tests see them.
module.exports = {
  __esModule: true,
  default: {
    expoConfig: {
      name: 'Kevrando',
      version: '1.0.0',
      extra: { appVariant: 'player', appEnvironment: 'development', apiUrl: 'http://api.test', pushProjectId: 'p' },
    },
  },
};
