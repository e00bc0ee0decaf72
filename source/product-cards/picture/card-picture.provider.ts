import { createContext } from 'react';
import { useRequiredContext } from '../../core/stores/store';
import type { PictureView } from './card-picture.model';

type ShownPicture = { view: PictureView; slide: number; onSlide: (slide: number) => void };

const pictureContext = createContext<ShownPicture | null>(null);
pictureContext.displayName = 'pictureContext';

/** Wraps a card's frame. `view` comes from `getPictureView`, `slide` and `onSlide` from `useSlide`. */
export const CardPictureProvider = pictureContext.Provider;

/**
 * For the innermost components of `CardPicture`. Each component that calls this hook is redrawn whenever the card shows
 * another product.
 */
export const usePicture = () => useRequiredContext(pictureContext);
