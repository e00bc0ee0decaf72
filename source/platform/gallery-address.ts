import type { GalleryAddress } from './gallery-address.types';

// A phone has no address line: there the gallery is reached as a route.
export const galleryAddress: GalleryAddress = { read: () => undefined, write() {} };
