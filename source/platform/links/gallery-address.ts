import type { GalleryAddress } from './gallery-address.types';

// A phone has no address bar: a link opens the gallery, and the gallery's current page is only kept in memory.
let shownPage: string | undefined;

export const galleryAddress: GalleryAddress = { read: () => shownPage, write: (page) => void (shownPage = page) };
