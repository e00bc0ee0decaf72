import { Parser } from 'htmlparser2';

export const ALLOWED_TAGS = [
  'html',
  'body',
  'div',
  'span',
  'style',
  'p',
  'a',
  'u',
  'ol',
  'ul',
  'li',
  'h1',
  'h2',
  'h3',
  'h4',
  'h5',
  'h6',
  'strong',
  'b',
  'i',
  'em',
  'hr',
  'img',
];

/** They stand within a word as well as between two, so without them nothing is to be parted. */
const INLINE_TAGS =
  'abbr,acronym,bdi,bdo,big,cite,code,del,dfn,font,ins,kbd,label,mark,nobr,q,s,samp,small,strike,sub,sup,time,tt,var,wbr';
const inlineTags = INLINE_TAGS.split(',');
const tagsWithoutEnd = ['hr', 'img'];

/** Keeps the tags that an article may have, with their attributes, and the text of all others but scripts. */
export function filterHtml(html: string) {
  let kept = '';
  let openTag = '';
  const drop = (tag: string) => {
    if (!inlineTags.includes(tag)) kept += ' ';
  };

  const parser = new Parser(
    {
      onopentag(tag, attributes) {
        openTag = tag;
        if (!ALLOWED_TAGS.includes(tag)) return drop(tag);
        const texts = Object.entries(attributes).map(
          ([name, value]) => ` ${name}="${value.replaceAll('"', '&quot;')}"`,
        );
        kept += `<${tag}${texts.join('')}>`;
      },
      ontext(text) {
        if (openTag === 'script') return;
        // What a dropped tag held as plain text must not turn into tags.
        kept += openTag === 'style' ? text : text.replaceAll('<', '&lt;');
      },
      onclosetag(tag) {
        openTag = '';
        if (!ALLOWED_TAGS.includes(tag)) drop(tag);
        else if (!tagsWithoutEnd.includes(tag)) kept += `</${tag}>`;
      },
    },
    // The page reads the entities itself.
    { decodeEntities: false },
  );
  parser.end(html);
  return kept;
}
