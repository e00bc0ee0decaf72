export const CompositionAndCareModalScreen = () => null;
