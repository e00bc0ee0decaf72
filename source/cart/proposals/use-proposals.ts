import { MAX_PROPOSAL_PRODUCTS_IN_MODAL } from '../../catalog-data/products/product.constants';
import { useProductContext } from '../../catalog-data/products/product.provider';
import { rethrowWithScope } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { useLoad } from '../../core/stores/use-load';

export type ProposalsRequest = {
  /** The slug of the product that they are to go with. */
  unique: string;
  /** The products that the customer has already. */
  ableProductsIds?: number[];
};

/**
 * What goes with a product, by section. `request` has to keep its identity; without one it waits. Nobody has asked for
 * proposals, so a failure only goes to the log.
 */
export function useProposals(request: ProposalsRequest | null) {
  const getProposals = useProductContext((store) => store.getProposesSectionsProducts);
  const { value, error } = useLoad(
    async () => {
      if (!request) return null;
      const { unique, ableProductsIds } = request;
      return getProposals(unique, MAX_PROPOSAL_PRODUCTS_IN_MODAL, ableProductsIds).catch(
        rethrowWithScope('useProposals [use-proposals]', { unique, ableProductsIds }),
      );
    },
    [getProposals, request],
    logger.warn,
  );
  const sections = value?.proposesSectionsProductsList ?? [];
  return { sections, isPending: !value && !error };
}
