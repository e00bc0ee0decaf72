import type { ComponentType } from 'react';
import type { RefreshControlProps as PhoneProps } from 'react-native';

/** `tintColor` is the spinner's on iOS. Android takes `colors`, and turns it on a disc of `progressBackgroundColor`. */
export type RefreshControlProps = Pick<
  PhoneProps,
  'refreshing' | 'onRefresh' | 'tintColor' | 'colors' | 'progressBackgroundColor'
>;

/** Pull to refresh, for the `refreshControl` of a scroll view or list. */
export type RefreshControl = ComponentType<RefreshControlProps>;
