import type { ComponentType } from 'react';
import type { RefreshControlProps as PhoneProps } from 'react-native';

/**
 * `tintColor` colours the spinner on iOS. On Android, `colors` does, and `progressBackgroundColor` colours the disc
 * behind the spinner.
 */
export type RefreshControlProps = Pick<
  PhoneProps,
  'refreshing' | 'onRefresh' | 'tintColor' | 'colors' | 'progressBackgroundColor'
>;

/** Pull to refresh, for the `refreshControl` of a scroll view or list. */
export type RefreshControl = ComponentType<RefreshControlProps>;
