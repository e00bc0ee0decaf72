import type { ScreenProps } from '../../routing/route.types';

export const SelectCourierScreen = (_props: ScreenProps<'selectCourier'>) => null;
