import { isWebUrl, type WebPage as WebPageType } from './web-page.types';

/** Under the app's own address a page would share the app's storage, so there it counts as one from nowhere. */
const getRights = (uri: string) =>
  new URL(uri).origin === location.origin ? 'allow-scripts' : 'allow-scripts allow-same-origin';

export const WebPage: WebPageType = ({ uri, onLoad }) =>
  URL.canParse(uri) &&
  isWebUrl(uri) && (
    <iframe
      // A frame keeps the rights with which its page was opened.
      key={uri}
      src={uri}
      onLoad={onLoad}
      data-testid="web-page"
      sandbox={getRights(uri)}
      allow="fullscreen; encrypted-media"
      style={{ position: 'absolute', width: '100%', height: '100%', border: 0 }}
    />
  );
