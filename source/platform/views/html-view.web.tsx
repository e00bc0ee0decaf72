import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { isSafeLink, makePage, type HtmlViewProps } from './html-view.types';

/** The page brings the phone's typeface, and a frame does not inherit it. */
function readTypeface() {
  const rules = [...document.styleSheets].flatMap((sheet) => [...sheet.cssRules]);
  const faces = rules.filter((rule) => rule instanceof CSSFontFaceRule).map(({ cssText }) => cssText);
  return `<style>${faces.join('').replaceAll('url("/', `url("${location.origin}/`)}</style>`;
}

const fill = { position: 'absolute', width: '100%', height: '100%', border: 0 } as const;

export function HtmlView({ html, onLinkPress, style }: HtmlViewProps) {
  const [frame, setFrame] = useState<HTMLIFrameElement | null>(null);

  const takeTap = useEffectEvent((event: MouseEvent) => {
    event.preventDefault();
    const address = (event.target as Element).closest('a')?.href ?? '';
    if (URL.canParse(address) && isSafeLink(address)) onLinkPress?.(address);
  });

  // Written from here, so that taps are taken from the first moment and not only once all pictures have come.
  useEffect(() => {
    const page = frame?.contentDocument;
    if (!page) return;
    page.open();
    page.write(makePage(readTypeface() + html));
    page.close();
    page.addEventListener('click', (event) => takeTap(event));
  }, [frame, html]);

  return (
    <View style={style}>
      <iframe ref={setFrame} data-testid="html-view" sandbox="allow-same-origin" style={fill} />
    </View>
  );
}
