/*
 * Turns a route into an address and the texts of an address back into typed parameters, both
 * guided by routeParameters. addressOf and textOf call each other, so a route handed over as
 * `from` is nested as an address of its own.
 */
import { type Address, address, type Parameter, text } from './parameterKinds';
import { type Route, routeParameters, type RouteParams, type RoutePath } from './routes';

const isRoute = (value: object): value is Exclude<Route, string> =>
  'pathname' in value && Object.hasOwn(routeParameters, value.pathname as string);

function textOf(value: unknown) {
  // An array becomes '1,2', the form that `list` splits again.
  if (typeof value !== 'object' || value == null || Array.isArray(value)) return String(value);
  return isRoute(value) ? addressOf(value) : JSON.stringify(value);
}

/** A route as one text, which the router opens. */
export function addressOf(route: Route): Address {
  if (typeof route === 'string') return route as Address;
  let path: string = route.pathname;
  const query: string[] = [];
  for (const [name, value] of Object.entries<unknown>(route.params ?? {})) {
    if (value == null) continue;
    // Encoding comes before the path is filled in, so a value can't add a segment or act as a
    // replacement pattern.
    const encoded = encodeURIComponent(textOf(value));
    if (path.includes(`[${name}]`)) path = path.replace(`[${name}]`, encoded);
    else query.push(`${name}=${encoded}`);
  }
  return (query.length > 0 ? `${path}?${query.join('&')}` : path) as Address;
}

/** The parameters of a route from the texts that its address holds. */
export function readParams<Path extends RoutePath>(path: Path, texts: object = {}) {
  const kinds: [string, Parameter<unknown>][] = [
    ...[...path.matchAll(/\[(\w+)\]/g)].map(([, name]): [string, Parameter<unknown>] => [name!, text]),
    ...Object.entries(routeParameters[path]),
    ['from', address],
  ];
  const given = texts as Partial<Record<string, string | string[]>>;
  const params = kinds.flatMap(([name, read]) => {
    // One text, several or none all become a list: ['one', 'two'] gives 'one' and counts as
    // repeated.
    const [first, ...others] = [given[name] ?? []].flat();
    const value = first === undefined ? undefined : read(first, others.length > 0);
    return value === undefined ? [] : [[name, value]];
  });
  return Object.fromEntries(params) as RouteParams<Path>;
}
