import { ScrollView } from 'react-native';
import type { PagedScrollView as PagedScrollViewType } from './paged-scroll-view.types';

/** Added to `snapToInterval`, because Android rounds it down to whole pixels: 492.99997 would become 492. */
const HAIR = 0.01;

export const PagedScrollView: PagedScrollViewType = ({ snapToInterval, ...props }) => (
  <ScrollView {...props} snapToInterval={snapToInterval && snapToInterval + HAIR} />
);
