import type { ReactNode } from 'react';

/** A page of the web with its scripts, which reaches nothing of the app. It fills its holder. */
export type WebPage = (props: { uri: string; onLoad?: () => void }) => ReactNode;

/** Any other scheme could run a script in the app, read its files or start another app. */
export const isWebUrl = (url: string) => /^https?:\/\//i.test(url);
