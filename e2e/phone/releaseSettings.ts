/** All that a build for people needs. */
export const releaseSettings = {
  APP_ENVIRONMENT: 'production',
  APP_VARIANT: 'player',
  API_URL: 'https://api.example.com',
  MAP_TILE_URL: 'https://tiles.example.com',
  MAP_COPYRIGHT_URL: 'https://tiles.example.com',
  MAP_SEARCH_URL: 'https://maps.example.com',
  LINK_HOST: 'links.example.com',
  PUSH_PROJECT_ID: 'project',
  GOOGLE_SERVICES_FILE: 'google-services.json',
  SUPPORT_EMAIL: 'help@example.com',
  LEGAL_OPERATOR: 'The operator',
  LEGAL_CONTACT: 'privacy@example.com',
  VERSION_CODE: '7',
  SIGNING_KEY_FILE: 'release.keystore',
  SIGNING_KEY_PASSWORD: 'secret',
  SIGNING_KEY_ALIAS: 'release',
};
