import type { RefObject } from 'react';

/** What a screen hands over of its scroll view or list, so that a tap on the header brings it back to its top. */
export type ScrollViewRef = RefObject<{ scrollTo: (to: { x: number; y: number; animated: boolean }) => void } | null>;
export type ListRef = RefObject<{ scrollToOffset: (to: { offset: number; animated: boolean }) => void } | null>;

export const scrollToTop = (scrollView: ScrollViewRef) => scrollView.current?.scrollTo({ x: 0, y: 0, animated: true });

export const scrollFlatListToTop = (list: ListRef) => list.current?.scrollToOffset({ offset: 0, animated: true });
