import type { ScreenProps } from '../../routing/route.types';

export const SelectDepartmentScreen = (_props: ScreenProps<'selectDepartment'>) => null;
