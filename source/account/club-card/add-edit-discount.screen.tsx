export const AddEditDiscountScreen = () => null;
