import type { GalleryAddress } from './gallery-address.types';

export const galleryAddress: GalleryAddress = {
  read: () => new URLSearchParams(location.search).get('gallery') ?? undefined,
  // So that a reload shows the same page.
  write: (page) => history.replaceState(null, '', page ? `?gallery=${page}` : '?gallery'),
};
