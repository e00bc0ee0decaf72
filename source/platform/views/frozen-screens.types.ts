import type { ReactElement } from 'react';

/**
 * For the `screenLayout` of each navigator. Freezes the screens that the customer can't see, so that they are not
 * redrawn.
 */
export type FreezeHidden = (screen: { route: { key: string }; children: ReactElement }) => ReactElement;
