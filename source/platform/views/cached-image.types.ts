import type { ReactNode } from 'react';

export type CachedImageProps = {
  uri: string;
  fit: 'contain' | 'cover' | 'fill' | 'scale-down';
  priority: 'low' | 'normal' | 'high';
  cachePolicy: 'memory-disk' | 'none';
  onLoad: () => void;
  onError: () => void;
};

/** Fills its holder and loads at once. Given another address, it drops the old picture before the new one is there. */
export type CachedImage = (props: CachedImageProps) => ReactNode;

/** Drops the pictures that no view shows from memory. They stay on the phone's disk. */
export type ClearPictureMemory = () => void;

/** Fetches a picture for a view that is still to be drawn. */
export type PrefetchPicture = (uri: string) => void;
