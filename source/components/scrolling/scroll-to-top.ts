import type { RefObject } from 'react';

/** Refs to a screen's scroll view or list. The header uses them to scroll back to the top when it is tapped. */
export type ScrollViewRef = RefObject<{ scrollTo: (to: { x: number; y: number; animated: boolean }) => void } | null>;
export type ListRef = RefObject<{ scrollToOffset: (to: { offset: number; animated: boolean }) => void } | null>;

export const scrollToTop = (scrollView: ScrollViewRef) => scrollView.current?.scrollTo({ x: 0, y: 0, animated: true });

export const scrollFlatListToTop = (list: ListRef) => list.current?.scrollToOffset({ offset: 0, animated: true });
