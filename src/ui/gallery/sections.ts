import { type ComponentType } from 'react';

import { StateCardSection } from './StateCardSection';

/** In the order of the page. */
export const sections: Record<string, ComponentType> = {
  'State card': StateCardSection,
};
