import type { ReactNode } from 'react';

/** Shows a web page with its scripts, but without access to the app. The view fills its parent. */
export type WebPage = (props: { uri: string; onLoad?: () => void }) => ReactNode;

/**
 * Whether the URL begins with http or https. Any other scheme could run a script in the app, read its files or start
 * another app.
 */
export const isWebUrl = (url: string) => /^https?:\/\//i.test(url);
