import type { StyleProp, ViewStyle } from 'react-native';

/** HTML from outside, in a frame of its own with scripts off. It has the size that `style` gives it, and scrolls. */
export type HtmlViewProps = {
  html: string;
  /** The view itself never follows a link. Links without a whole address lead nowhere. */
  onLinkPress?: (address: string) => void;
  style?: StyleProp<ViewStyle>;
};

export const makePage = (html: string) =>
  `<!doctype html><meta name="viewport" content="width=device-width, initial-scale=1"><base href="about:blank">${html}`;

/** The view's own page, or a place in it. */
export const isOwnPage = (address: string) => address.startsWith('about:');
