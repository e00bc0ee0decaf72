export const AddPhoneScreen = () => null;
