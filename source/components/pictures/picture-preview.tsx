import { useMemo } from 'react';
import { CachedImage } from '../../platform/views/cached-image';
import { findSmaller } from './loaded-pictures';

const ignore = () => {};

/** Fills its holder with what the phone has of a picture already, until the `Picture` that lies over it has come. */
export function PicturePreview({ uri }: { uri: string }) {
  // Asked once: when the picture has come, it must not lose its ground while it fades in.
  const preview = useMemo(() => findSmaller(uri), [uri]);
  if (!preview) return null;
  return (
    <CachedImage uri={preview} fit="cover" priority="high" cachePolicy="memory-disk" onLoad={ignore} onError={ignore} />
  );
}
