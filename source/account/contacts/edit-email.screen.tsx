export const EditEmailScreen = () => null;
