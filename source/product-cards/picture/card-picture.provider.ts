import { createContext } from 'react';
import { useRequiredContext } from '../../core/stores/store';
import type { PictureView } from './card-picture.model';

type ShownPicture = { view: PictureView; slide: number; onSlide: (slide: number) => void };

const pictureContext = createContext<ShownPicture | null>(null);
pictureContext.displayName = 'pictureContext';

/** Stands around a card's frame. `view` comes from `getPictureView`, `slide` and `onSlide` from `useSlide`. */
export const CardPictureProvider = pictureContext.Provider;

/** For the leaves of `CardPicture`: whoever calls it is drawn again for each product. */
export const usePicture = () => useRequiredContext(pictureContext);
