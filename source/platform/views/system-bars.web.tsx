// A page has neither a status bar nor a navigation bar.
export const SystemBars: (props: { isDark: boolean }) => null = () => null;
export const DarkNavigationBar = () => null;
