import type { GalleryAddress } from './gallery-address.types';

// A phone has no address line: there the gallery is reached by a link, and its page is only remembered.
let shownPage: string | undefined;

export const galleryAddress: GalleryAddress = { read: () => shownPage, write: (page) => void (shownPage = page) };
