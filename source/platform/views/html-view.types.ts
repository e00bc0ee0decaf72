import type { StyleProp, ViewStyle } from 'react-native';

/**
 * Shows HTML from outside the app in a separate frame, with scripts disabled. The frame has the size that `style` sets,
 * and its content scrolls.
 */
export type HtmlViewProps = {
  html: string;
  /**
   * Called with the URL of a pressed link, which the view itself never opens. Only complete http, https, tel and mailto
   * URLs are passed.
   */
  onLinkPress?: (address: string) => void;
  style?: StyleProp<ViewStyle>;
};

// Allows pictures, inline styles and, in a browser, the app's own typeface, and nothing else: no frame, object or form
// target. The HTML can only make this policy stricter.
const POLICY =
  "default-src 'none'; img-src http: https: data:; style-src 'unsafe-inline'; font-src 'self'; form-action 'none'";

// No policy can stop a refresh, a prefetch or a frame with inline content, so their tags are replaced with tags that do
// nothing.
const defuse = (html: string) => html.replace(/<(meta|link)\b/gi, '<wbr').replace(/(<\/?)iframe\b/gi, '$1noembed');

export const makePage = (html: string) =>
  `<!doctype html><meta http-equiv="Content-Security-Policy" content="${POLICY}">` +
  `<meta name="viewport" content="width=device-width, initial-scale=1"><base href="about:blank">${defuse(html)}`;

/** Whether the URL is the view's own page or an anchor in that page. */
export const isOwnPage = (address: string) => address.startsWith('about:');

/**
 * Whether a pressed link may be passed to `onLinkPress`. A link with a scheme other than http, https, tel and mailto
 * could start any app, or control this one.
 */
export const isSafeLink = (address: string) => /^(https?|tel|mailto):/i.test(address);
