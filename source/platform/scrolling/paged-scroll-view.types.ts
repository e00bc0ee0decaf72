import type { ComponentRef, ReactNode, Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

export type PagedScrollViewProps = ScrollViewProps & { ref?: Ref<ComponentRef<typeof ScrollView>> };

/**
 * A horizontal scroll view that rests on its `snapToOffsets`, or on the multiples of its `snapToInterval`, and tells
 * when a drag begins and when it rests.
 */
export type PagedScrollView = (props: PagedScrollViewProps) => ReactNode;
