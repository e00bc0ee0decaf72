import { LoadFailedBlock } from '../../components/loading/load-failed.block';
import { useSearchDataContext } from '../screen/search-data.provider';
import { SearchPanel } from '../screen/search-panel';
import { isProgress } from '../screen/search-state.model';

/** Shown instead of "nothing found" if a search has failed, because there may be results. */
export function SearchFailedBlock({ error }: { error: Error }) {
  const report = useSearchDataContext((data) => data.report);
  const isLoading = useSearchDataContext(({ state }) => isProgress(state));
  return (
    <SearchPanel>
      <LoadFailedBlock error={error} isLoading={isLoading} onRetry={() => report({ type: 'retried' })} />
    </SearchPanel>
  );
}
