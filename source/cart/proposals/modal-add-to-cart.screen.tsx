export const ModalAddToCartScreen = () => null;
