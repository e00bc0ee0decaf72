import { HtmlView } from '../../platform/views/html-view';
import type { HtmlViewProps } from '../../platform/views/html-view.types';
import { color } from '../theme/style.constants';
import { useThemeContext } from '../theme/theme.provider';
import { CUSTOM_STYLES, DEFAULT_STYLE } from './article.constants';

// An editor writes for a white page, and what he has coloured himself could not be read on a dark one.
const DARK_STYLES = '* { color: inherit !important; background: transparent !important; }';
// The blue of the light page could not either.
const DARK_LINKS = `a[href^="tel:"] { color: ${color.colorDiscountsDarkBlue}; }`;

type ArticleProps = HtmlViewProps & {
  /** Also in the dark theme the editor's own colours stay. */
  keepsColours?: boolean;
};

/** A text of the server, set like all of them and in the colours of the theme. It needs a size, and scrolls. */
export function Article({ html, keepsColours, ...view }: ArticleProps) {
  const isDark = useThemeContext((theme) => theme.isDark);
  const sheet = CUSTOM_STYLES + (isDark ? (keepsColours ? DARK_LINKS : DARK_STYLES) : '');
  const ink = isDark ? `; color: ${color.white} !important` : '';
  return <HtmlView html={`<style>${sheet}</style><body style="${DEFAULT_STYLE}${ink}">${html}`} {...view} />;
}
