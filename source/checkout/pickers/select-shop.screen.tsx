import type { ScreenProps } from '../../routing/route.types';

export const SelectShopScreen = (_props: ScreenProps<'selectShop'>) => null;
