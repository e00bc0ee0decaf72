import type { StyleProp, ViewStyle } from 'react-native';

/** HTML from outside, in a frame of its own with scripts off. It has the size that `style` gives it, and scrolls. */
export type HtmlViewProps = {
  html: string;
  /** The view itself never follows a link. Only whole http, https, tel and mailto addresses come here. */
  onLinkPress?: (address: string) => void;
  style?: StyleProp<ViewStyle>;
};

// Pictures, inline styles and the browser page's own typeface, and nothing else: no frame, object or form target. The
// HTML can only tighten this.
const POLICY =
  "default-src 'none'; img-src http: https: data:; style-src 'unsafe-inline'; font-src 'self'; form-action 'none'";

// No policy stops a refresh, a prefetch or a frame with a text of its own: their tags become ones that do nothing.
const defuse = (html: string) => html.replace(/<(meta|link)\b/gi, '<wbr').replace(/(<\/?)iframe\b/gi, '$1noembed');

export const makePage = (html: string) =>
  `<!doctype html><meta http-equiv="Content-Security-Policy" content="${POLICY}">` +
  `<meta name="viewport" content="width=device-width, initial-scale=1"><base href="about:blank">${defuse(html)}`;

/** The view's own page, or a place in it. */
export const isOwnPage = (address: string) => address.startsWith('about:');

/** Any other scheme could start another app, or steer this one. */
export const isSafeLink = (address: string) => /^(https?|tel|mailto):/i.test(address);
