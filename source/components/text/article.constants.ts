import { color } from '../theme/style.constants';

/** The `style` attribute for HTML texts from the server: the terms of a promotion and the static pages. */
export const DEFAULT_STYLE =
  "font-family: -apple-system, Roboto, 'Segoe UI', system-ui, sans-serif; padding: 8px; line-height: 1.4; background: transparent";

const files = ['.zip', '.rar', '.pdf', '.7z', '.doc', '.odt', '.odg', '.numbers', '.xls', '.xlsx'];

/** The style sheet for HTML texts from the server. */
export const CUSTOM_STYLES = `
html { font-size: 14px; color: ${color.dark}; }
body { margin: 0; overflow-wrap: break-word; }
h1 { margin-top: 0; font-size: 1.3em; text-align: center; text-transform: uppercase; letter-spacing: 1px; }
h1, h2, h3, h4 { line-height: 1.25; }
ul, ol { padding-left: 20px; }
li + li { margin-top: 6px; }
table { border-collapse: collapse; }
th, td { padding: 6px 16px 6px 0; text-align: left; vertical-align: top; }
a { color: inherit; text-decoration: none; }
a[href^="tel:"] { display: inline-block; color: #003d7c; }
${files.map((ending) => `a[href$="${ending}"]`).join(', ')} { display: none; }
img { float: none; box-sizing: border-box; max-width: calc(100% - 16px); height: auto; margin: 8px; }
`;
