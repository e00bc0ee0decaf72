import type { ScreenProps } from '../../routing/route.types';

export const SelectStreetScreen = (_props: ScreenProps<'selectStreet'>) => null;
