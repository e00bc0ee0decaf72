import type { ScreenProps } from '../../routing/route.types';

export const ProductScreenWrap = (_props: ScreenProps<'product' | 'productModal'>) => null;
