import { memo } from 'react';

type SimilarRecomendedProps = {
  unique?: string;
  isModal?: boolean;
  /** Told how many products there are, whenever that changes. */
  onCountChange?: (count: number) => void;
};

export const SimilarRecomendedProducts = memo(function SimilarRecomendedProducts(_props: SimilarRecomendedProps) {
  return null;
});
