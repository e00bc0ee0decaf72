import type { Language } from '../texts';

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (sign) => entities[sign]!);

const style = `
  :root { color-scheme: light dark }
  body { margin: 0; font: 16px/1.5 Roboto, sans-serif; overflow-wrap: anywhere }
  main { max-width: 420px; margin: auto; padding: 32px 20px; display: grid; gap: 16px }
  h1, p, dl, dd { margin: 0 }
  h1 { font-size: 24px; line-height: 1.25 }
  dl div { display: flex; align-items: baseline; justify-content: space-between; gap: 16px; padding: 12px 0;
    border-bottom: 1px solid #8884 }
  dt { opacity: .65 }
  dl div:last-child dd { font-size: 24px; font-weight: 700 }
  button, a.button { display: block; box-sizing: border-box; width: 100%; padding: 14px; border: 1px solid;
    border-radius: 4px; font: inherit; font-weight: 500; text-align: center; text-decoration: none; cursor: pointer;
    color: inherit; background: none }
  button { color: #181818; background: #fce122; border-color: #fce122 }
  button:disabled { opacity: .5 }`;

/** A page of the site; title and body are HTML. */
export const composePage = (language: Language, title: string, body: string) => ({
  status: 200,
  type: 'text/html; charset=utf-8',
  body: `<!doctype html><html lang="${language === 'ru' ? 'ru' : 'uk'}"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title><style>${style}</style><main><h1>${title}</h1>${body}</main></html>`,
});
