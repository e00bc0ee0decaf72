import { createContext } from 'react';
import { useRequiredContext } from '../core/stores/store';
import type { CardView } from './product-card.model';

type ShownCard = { view: CardView; tappedAt: number | null };

const cardContext = createContext<ShownCard | null>(null);
cardContext.displayName = 'cardContext';

export const CardProvider = cardContext.Provider;

/**
 * For the innermost components of `ProductCard`. Each component that calls this hook is redrawn whenever the card shows
 * another product.
 */
export const useCard = () => useRequiredContext(cardContext);
