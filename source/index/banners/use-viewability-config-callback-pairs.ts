import { useState } from 'react';
import type { FlatListProps } from 'react-native';

type Block = { id: string };
type Pair = NonNullable<FlatListProps<Block>['viewabilityConfigCallbackPairs']>[number];
type ViewabilityConfig = Pair['viewabilityConfig'];

/** Any part of a block is enough, and at once. */
export const ANY_PART: ViewabilityConfig = { viewAreaCoveragePercentThreshold: 0, minimumViewTime: 0 };

/**
 * For a screen that is a `FlatList` of blocks, each an item with an `id`: hand the pairs to the list, and
 * `visibleBlocks` names the blocks on the screen. What is given first counts for the life of the screen.
 */
export function useViewabilityConfigCallbackPairs(
  viewabilityConfig: ViewabilityConfig,
  onViewableItemsChanged?: Pair['onViewableItemsChanged'],
) {
  const [visibleBlocks, setVisibleBlocks] = useState<string[]>([]);
  const [viewabilityConfigCallbackPairs] = useState<Pair[]>(() => [
    {
      viewabilityConfig,
      onViewableItemsChanged:
        onViewableItemsChanged ??
        (({ viewableItems }) => setVisibleBlocks(viewableItems.map(({ item }) => (item as Block).id))),
    },
  ]);
  return { viewabilityConfigCallbackPairs, visibleBlocks };
}
