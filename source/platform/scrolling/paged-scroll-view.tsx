import { ScrollView } from 'react-native';
import type { PagedScrollView as PagedScrollViewType } from './paged-scroll-view.types';

export const PagedScrollView: PagedScrollViewType = (props) => <ScrollView {...props} />;
