import { useEffect } from 'react';
import { useUserContext } from '../../account/user.provider';
import { useCartContext } from '../../cart/store/cart.provider';
import { useFavoriteProducts } from '../../catalog-data/favorites/use-favorite-products';
import { useLastViewedProductsContext } from '../../catalog-data/last-viewed/last-viewed.provider';
import { pickRecords } from '../../catalog-data/normalize-data';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { SessionProvider } from '../../core/session/session';
import { sessionRequest } from '../../core/session/session-request';
import { useAppOperations } from '../../core/stores/app.provider';
import { useToaster } from '../../core/toaster/toaster.provider';
import { Sample } from '../sample';
import { Actions, Facts } from './plain-parts';

export function CustomerBlock() {
  const { language } = useLocalesContext();
  const { setSession } = useAppOperations();
  const bug = useToaster((toaster) => toaster.bug);
  const user = useUserContext((store) => store.user);
  const { favoriteProducts, favoriteProductsList, favoritesAmount, getFavorites, mergeFavorites, clearFavorites } =
    useFavoriteProducts();
  const { cart, mergeUserCart, clearCart } = useCartContext();
  const { lastViewedProducts, lastViewedProductsList, getLastViewedProducts } = useLastViewedProductsContext();

  useEffect(() => void getLastViewedProducts().catch(bug), [getLastViewedProducts, bug]);

  async function leave() {
    await clearCart();
    SessionProvider.removeSessionCookie();
    setSession(null);
    return clearFavorites();
  }

  async function signIn(token: string) {
    const [{ data: session }] = await sessionRequest(token, language);
    await mergeFavorites(session).catch(bug);
    await mergeUserCart(session).catch(bug);
    setSession(session);
  }

  const favorites = pickRecords(favoriteProducts, favoriteProductsList ?? []).map(({ unique, favoriteSizes }) =>
    favoriteSizes.some(Boolean) ? `${unique} (${favoriteSizes.map((size) => size || 'any').join(' ')})` : unique,
  );
  const lastViewed = pickRecords(lastViewedProducts ?? {}, lastViewedProductsList ?? []).map(({ unique }) => unique);

  return (
    <Sample title="Customer">
      <Actions
        actions={{
          Guest: leave,
          'Customer A': () => signIn('seed-token-a'),
          'Customer B': () => signIn('seed-token-b'),
          'Reload favourites': getFavorites,
          'Reload last viewed': getLastViewedProducts,
        }}
      />
      <Facts
        facts={{
          user: user ? `${user.id} ${user.name ?? ''}`.trim() : undefined,
          'favourites count': favoritesAmount,
          favourites: favoriteProductsList ? favorites.join(', ') : '…',
          cart: cart?.map(({ articul, size, amount }) => `${articul} ${size} × ${amount}`).join(', '),
          'last viewed': lastViewedProductsList ? lastViewed.join(', ') : '…',
        }}
      />
    </Sample>
  );
}
