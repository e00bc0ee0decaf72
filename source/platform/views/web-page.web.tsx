import { isWebUrl, type WebPage as WebPageType } from './web-page.types';

/** A page from the app's own origin would share the app's storage, so the sandbox gives it an opaque origin. */
const getRights = (uri: string) =>
  new URL(uri).origin === location.origin ? 'allow-scripts' : 'allow-scripts allow-same-origin';

export const WebPage: WebPageType = ({ uri, onLoad }) =>
  URL.canParse(uri) &&
  isWebUrl(uri) && (
    <iframe
      // A frame keeps the sandbox rights with which its page was opened, so each URL gets a new frame.
      key={uri}
      src={uri}
      onLoad={onLoad}
      data-testid="web-page"
      sandbox={getRights(uri)}
      allow="fullscreen; encrypted-media"
      style={{ position: 'absolute', width: '100%', height: '100%', border: 0 }}
    />
  );
