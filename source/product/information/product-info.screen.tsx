export const ProductInfoModalScreen = () => null;
