import type { ScreenProps } from '../../routing/route.types';

export const SelectCityScreen = (_props: ScreenProps<'selectCity'>) => null;
