import { ScrollView } from 'react-native';
import type { PagedScrollView as PagedScrollViewType } from './paged-scroll-view.types';

/** Android cuts the interval down to whole pixels, and would make 492 of 492.99997. */
const HAIR = 0.01;

export const PagedScrollView: PagedScrollViewType = ({ snapToInterval, ...props }) => (
  <ScrollView {...props} snapToInterval={snapToInterval && snapToInterval + HAIR} />
);
