import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailedBlock } from '../../components/loading/load-failed.block';
import { LoaderDots } from '../../components/loading/loader-dots';
import { indent } from '../../components/theme/style.constants';
import type { ReferenceLoad } from './reference.store';
import { useReferenceData } from './use-reference-data';

type NeedsReferenceProps = {
  loads: readonly ReferenceLoad[];
  children: ReactNode;
  /** Shown while the data load, instead of the loader dots. */
  waiting?: ReactNode;
};

/**
 * Shows its content once the data have loaded. Until then, it shows that they are loading, or why they have failed to
 * load.
 */
export function NeedsReference({ loads, children, waiting }: NeedsReferenceProps) {
  const { isLoaded, isLoading, error, reload } = useReferenceData(...loads);
  if (isLoaded) return children;
  if (error) return <LoadFailedBlock error={error} isLoading={isLoading} onRetry={reload} />;
  return (
    waiting ?? (
      <View style={styles.waiting}>
        <LoaderDots />
      </View>
    )
  );
}

const styles = StyleSheet.create({
  waiting: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: indent.extraLarge },
});
