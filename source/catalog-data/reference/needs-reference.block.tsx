import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { LoadFailedBlock } from '../../components/loading/load-failed.block';
import { Loader } from '../../components/loading/loader';
import type { ReferenceLoad } from './reference.store';
import { useReferenceData } from './use-reference-data';

type NeedsReferenceProps = {
  loads: readonly ReferenceLoad[];
  children: ReactNode;
  /** Stands there while the data are on their way. */
  waiting?: ReactNode;
  failedStyle?: StyleProp<ViewStyle>;
};

/** Draws its content once the data have come; until then that they are on their way, or why they don't come. */
export function NeedsReference({ loads, children, waiting, failedStyle }: NeedsReferenceProps) {
  const { isLoaded, isLoading, error, reload } = useReferenceData(...loads);
  if (isLoaded) return children;
  if (error) return <LoadFailedBlock error={error} isLoading={isLoading} onRetry={reload} style={failedStyle} />;
  return waiting ?? <Loader fullsScreen hideTitle />;
}
