import { useState } from 'react';

import { useSubject } from './useSubject';

/**
 * What a link has opened a screen for, by a token or an id. The same link changes nothing there, until the user has put
 * aside what it brought: then it opens that anew.
 *
 *     const { params, key, putAside } = useLinked(useRouteParams('/staff-activate'), ({ token }) => token);
 *     return <Activation key={key} given={params.token} onOther={putAside} />;
 */
export function useLinked<Params>(wanted: Params, idOf: (params: Params) => string | undefined) {
  const [aside, setAside] = useState<Params>();
  // Without a token it is about one thing, too: the field for it.
  const subject = useSubject(wanted, (params) => (params === aside ? undefined : `by ${idOf(params)}`));
  return { ...subject, putAside: (isAside = true) => setAside(isAside ? subject.params : undefined) };
}
