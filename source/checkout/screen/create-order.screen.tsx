import type { ScreenProps } from '../../routing/route.types';

export const CreateOrderScreen = (_props: ScreenProps<'createOrder'>) => null;
