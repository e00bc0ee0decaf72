import type { ScreenProps } from '../../routing/route.types';

export const ProductSizesGridModal = (_props: ScreenProps<'productSizesGrid'>) => null;
