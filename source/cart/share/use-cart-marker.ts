import { useCallback, useEffect, useState } from 'react';
import { getAsyncStorageData, removeAsyncStorageData, setAsyncStorageData } from '../../core/storage/storage';
import { NUMBERS_ONLY_REGEX, PDT_MARKER } from '../cart.constants';

async function readMarker() {
  const marker = await getAsyncStorageData(PDT_MARKER);
  return typeof marker === 'string' ? marker : null;
}

/** The marker of the partner whose link brought the customer. The phone stores it until the next order. */
export function useCartMarker() {
  const [pdtMarker, setPdtMarker] = useState<string | null>(null);

  useEffect(() => void readMarker().then(setPdtMarker), []);

  const getMarker = useCallback(async () => {
    const marker = await readMarker();
    if (marker !== null) setPdtMarker(marker);
    return marker;
  }, []);

  const setMarker = useCallback(async (text: string) => {
    const marker = text.replace(NUMBERS_ONLY_REGEX, '');
    await setAsyncStorageData(PDT_MARKER, marker);
    setPdtMarker(marker);
  }, []);

  const deleteMarker = useCallback(async () => {
    await removeAsyncStorageData(PDT_MARKER);
    setPdtMarker(null);
  }, []);

  return { pdtMarker, getMarker, setMarker, deleteMarker };
}
