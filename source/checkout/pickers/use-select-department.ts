import type { RouteParams } from '../../routing/route.types';
import type { SelectOption } from '../form/order-form.schema';

type Question = RouteParams['selectDepartment'] & { onSelect: (point: SelectOption) => void };

export const useSelectDepartment = () => ({
  navigateToSelectDepartment: (_question: Question) => undefined as void,
  selectDepartmentEvent: (_point: SelectOption) => undefined as void,
  removeListeners: () => undefined as void,
});
