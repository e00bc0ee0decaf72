import { hasRoute } from '../route-table';
import type { RouteName } from '../route.types';
import { INDEX_TAB_NAME, PROFILE_TAB_NAME, type TabName } from '../tabs.constants';
import { normalizePhoneWithPlus, parseSearchQuery, splitLink } from './link-path';
import { APP_SCHEME } from './site-link';
import { matchRouteByURL } from './url-router';

export type LinkTarget = {
  name: RouteName;
  params?: object;
  /** If set, all open screens are closed and this tab is selected before the new screen opens. */
  resetTo?: TabName;
};

type CurrentRoute = { name: string; params?: { unique?: string; product?: unknown } };

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

/**
 * The route that a link opens; null if the app has no screen for the link. `current` is the route that is shown now.
 */
export function getLinkTarget(link: string, current?: CurrentRoute): LinkTarget | null {
  if (hasRoute('gallery') && link === `${APP_SCHEME}gallery`) return { name: 'gallery' };
  const match = matchRouteByURL(link);
  if (!match) return null;
  if (link.includes('appSupport')) return { name: 'supportScreen', params: {} };
  if (link.includes('paySuccess=true')) {
    const { orderId, phone } = parseSearchQuery(splitLink(link));
    const params = {
      orderId: textOf(orderId) || match.params?.orderId || '',
      phone: normalizePhoneWithPlus(textOf(phone) || match.params?.phone),
    };
    return { name: 'paySuccess', params, resetTo: PROFILE_TAB_NAME };
  }
  if (match.screen === 'main' || match.screen === 'favoritesScreen') return { name: match.screen };

  const { screen: name, params } = match;
  const { unique = '', productsForAdd = [], marker, orderId, launchAppOutsideFrom } = params;
  const phone = normalizePhoneWithPlus(params.phone);
  switch (name) {
    case 'product': {
      // If this product is already shown, it stays on the screen while it loads again.
      const isShown = current?.name === name && current.params?.unique === unique;
      return { name, params: { ...params, unique, ...(isShown && { product: current.params?.product }) } };
    }
    case 'basket':
      return { name, params: { productsForAdd, marker } };
    case 'order':
      return { name, params: { orderId, launchAppOutsideFrom, phone } };
    case 'paySuccess':
      return { name, params: { orderId, phone } };
    case 'searchScreen':
      return { name, params: { ...params, filterParams: params }, resetTo: INDEX_TAB_NAME };
    default:
      return { name, params: { ...params, filterParams: params } };
  }
}
