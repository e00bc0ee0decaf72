import { act, Children, useImperativeHandle, useLayoutEffect } from 'react';
import { createRoot } from 'test-renderer';
import { expect, it, vi } from 'vitest';
import type { PagedScrollViewProps } from '../../platform/scrolling/paged-scroll-view.types';
import { FavoritesPager } from './favorites-pager';

const WIDTH = 360;
const view = { offset: 0, pages: 0 };

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
vi.stubGlobal('requestAnimationFrame', (draw: () => void) => setTimeout(draw, 16));
vi.mock('../../components/theme/style.constants', () => ({ DEVICE_WIDTH: 360 }));
vi.mock('./favorites-list', () => ({ FavoritesListBlock: () => null }));
// As on the phone: in the next frame, the view first scrolls, and only then gets its new pages.
vi.mock('../../platform/scrolling/paged-scroll-view', () => ({
  PagedScrollView({ ref, children }: PagedScrollViewProps) {
    useImperativeHandle(ref as never, () => ({
      scrollTo: ({ x }: { x: number }) => setTimeout(() => (view.offset = Math.min(x, (view.pages - 1) * WIDTH)), 16),
    }));
    useLayoutEffect(() => void setTimeout(() => (view.pages = Children.count(children)), 17));
    return null;
  },
}));

it('the last page stays in view when another page is added before it', async () => {
  vi.useFakeTimers();
  const root = createRoot();
  const draw = async (place: number, ...sections: (number | null)[]) => {
    const pages = sections.map((sectionId) => ({ sectionId, ids: [] }));
    const rest = { taps: 0, onSectionSelect() {}, hasPile: false, refreshControl: null as never };
    await act(async () => root.render(<FavoritesPager pages={pages} place={place} {...rest} />));
    vi.advanceTimersByTime(100);
  };
  await draw(0, null, 1, 2);
  await draw(2, null, 1, 2);
  expect(view.offset).toBe(2 * WIDTH);
  await draw(3, null, 3, 1, 2);
  expect(view.offset).toBe(3 * WIDTH);
  vi.useRealTimers();
});
