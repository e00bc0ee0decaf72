import { RefreshControl as PhoneRefreshControl } from 'react-native';
import type { RefreshControl as RefreshControlType } from './refresh-control.types';

export const RefreshControl: RefreshControlType = PhoneRefreshControl;
