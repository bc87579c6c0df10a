export type AppVariant = 'player' | 'partner';
type AppEnvironment = 'production' | 'preview' | 'development';

type Settings = { appVariant?: string; appEnvironment?: string; apiUrl?: string };

/** What the build settings mean. `developmentHost` is the machine that serves the app's code, if any does. */
export function readBuildConfig(settings: Settings, developmentHost?: string) {
  const variant: AppVariant = settings.appVariant === 'partner' ? 'partner' : 'player';
  const environment = readEnvironment(settings.appEnvironment);
  return {
    variant,
    environment,
    apiBaseUrl: readApiAddress(settings.apiUrl?.trim() ?? '', environment, developmentHost),
  };
}

function readEnvironment(name = 'preview'): AppEnvironment {
  return name === 'production' || name === 'preview' ? name : 'development';
}

function readApiAddress(address: string, environment: AppEnvironment, developmentHost?: string) {
  if (environment !== 'development') {
    if (!address) throw new Error(`Kevrando ${environment} builds require the build setting apiUrl.`);
    if (!address.startsWith('https://')) {
      throw new Error(`Kevrando ${environment} requires a secure HTTPS API URL.`);
    }
  }
  return appendApiVersion(address || `http://${developmentHost?.split(':')[0] || '127.0.0.1'}:8000`);
}

function appendApiVersion(address: string) {
  const trimmed = address.replace(/\/+$/, '');
  return trimmed.endsWith('/api/v1') ? trimmed : `${trimmed}/api/v1`;
}

/** Whether a media reference leads to the backend, wherever it was found. */
export function isOwnMedia(reference: string, apiOrigin: string) {
  const url = mediaUrl(reference, apiOrigin) ?? '';
  return url.startsWith(`${apiOrigin}/`) && !url.startsWith('//');
}

/** The absolute address of a media reference of an API record, or none. */
export function mediaUrl(reference: string | null | undefined, apiOrigin: string) {
  const trimmed = reference?.trim();
  if (!trimmed) return undefined;
  if (trimmed.startsWith('/')) return apiOrigin + trimmed;
  if (!URL.canParse(trimmed)) return trimmed;
  const { pathname, search } = new URL(trimmed);
  return /^\/(api\/v1\/)?media\//.test(pathname) ? apiOrigin + pathname + search : trimmed;
}
