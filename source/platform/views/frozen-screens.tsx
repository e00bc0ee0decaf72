import type { FreezeHidden } from './frozen-screens.types';

/** On the phone, the navigators freeze hidden screens by themselves. */
export const freezeHidden: FreezeHidden | undefined = undefined;
