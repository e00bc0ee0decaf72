import { ScrollView } from 'react-native';
import type { PagedScrollView as PagedScrollViewType } from './paged-scroll-view.types';

/** Android rounds the interval down to whole pixels, and would turn 492.99997 into 492. */
const HAIR = 0.01;

export const PagedScrollView: PagedScrollViewType = ({ snapToInterval, ...props }) => (
  <ScrollView {...props} snapToInterval={snapToInterval && snapToInterval + HAIR} />
);
