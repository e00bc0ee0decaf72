import { useState } from 'react';
import type { FlatListProps } from 'react-native';

type Block = { id: string };
type Pair = NonNullable<FlatListProps<Block>['viewabilityConfigCallbackPairs']>[number];
type ViewabilityConfig = Pair['viewabilityConfig'];

/** A block counts as visible as soon as any part of it is. */
export const ANY_PART: ViewabilityConfig = { viewAreaCoveragePercentThreshold: 0, minimumViewTime: 0 };

/**
 * For a screen that is a `FlatList` of blocks, each an item with an `id`. Pass the pairs to the list; `visibleBlocks`
 * then contains the ids of the blocks on the screen. Later changes of the arguments are ignored.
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
