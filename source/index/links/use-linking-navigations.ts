type HandleLinkingNavigations = (link: string, fromCatalog?: boolean, isExternalLink?: boolean) => void;

/**
 * Follows the links that editors give to lines, banners and tiles: to a screen of the app, or else to the browser, if
 * the customer agrees. `isExternalLink` is for an address that is to reach the browser as it stands.
 */
export function useLinkingNavigations(): { handleLinkingNavigations: HandleLinkingNavigations } {
  return { handleLinkingNavigations: () => {} };
}
