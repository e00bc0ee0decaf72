import type { ComponentType } from 'react';
import type { RefreshControlProps as PhoneProps } from 'react-native';

export type RefreshControlProps = Pick<PhoneProps, 'refreshing' | 'onRefresh' | 'tintColor'>;

/** Pull to refresh, for the `refreshControl` of a scroll view or list. */
export type RefreshControl = ComponentType<RefreshControlProps>;
