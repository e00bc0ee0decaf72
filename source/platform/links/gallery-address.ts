import type { GalleryAddress } from './gallery-address.types';

// In a browser, the URL contains the current page of the gallery, which shows the UI kit. On a phone, a link opens the
// gallery, and the current page is only kept in memory.
let shownPage: string | undefined;

export const galleryAddress: GalleryAddress = { read: () => shownPage, write: (page) => void (shownPage = page) };
