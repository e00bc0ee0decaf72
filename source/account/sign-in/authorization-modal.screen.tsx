export const AuthorizationModalScreen = () => null;
