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
  /** Stands there while the data are on their way; else dots do. */
  waiting?: ReactNode;
};

/** Draws its content once the data have come; until then that they are on their way, or why they don't come. */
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
