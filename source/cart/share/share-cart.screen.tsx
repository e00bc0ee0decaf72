export const ShareCartScreen = () => null;
