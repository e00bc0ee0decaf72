import { HtmlView } from '../../platform/views/html-view';
import type { HtmlViewProps } from '../../platform/views/html-view.types';
import { color } from '../theme/style.constants';
import { useThemeContext } from '../theme/theme.provider';
import { CUSTOM_STYLES, DEFAULT_STYLE } from './article.constants';

// Editors write for a white page. Colours that they have chosen themselves could be unreadable on a dark page.
const DARK_STYLES = '* { color: inherit !important; background: transparent !important; }';
// The light theme's blue for phone links would be unreadable on a dark page.
const DARK_LINKS = `a[href^="tel:"] { color: ${color.colorDiscountsDarkBlue}; }`;

type ArticleProps = HtmlViewProps & {
  /** Keeps the editor's own colours in the dark theme too. */
  keepsColours?: boolean;
};

/**
 * Shows an HTML text from the server in the chain's usual style and the theme's colours. The caller sets the size with
 * `style`, and the text scrolls inside.
 */
export function Article({ html, keepsColours, ...view }: ArticleProps) {
  const isDark = useThemeContext((theme) => theme.isDark);
  const sheet = CUSTOM_STYLES + (isDark ? (keepsColours ? DARK_LINKS : DARK_STYLES) : '');
  const ink = isDark ? `; color: ${color.white} !important` : '';
  return <HtmlView html={`<style>${sheet}</style><body style="${DEFAULT_STYLE}${ink}">${html}`} {...view} />;
}
