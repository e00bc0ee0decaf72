/*
 * Shows the current customer with favourites, cart and recently viewed products, and offers
 * buttons to switch between customers or reload the lists. The data comes from the app's own
 * stores, so an action needs no result handling here: the facts are rendered again when a store
 * changes. The recently viewed products are also requested when the block mounts.
 */
import { useEffect } from 'react';
import { useSignIn } from '../../account/session/use-sign-in';
import { useSignOut } from '../../account/session/use-sign-out';
import { useUserContext } from '../../account/store/user.provider';
import { useCartContext } from '../../cart/store/cart.provider';
import { useFavoriteProducts } from '../../catalog-data/favorites/use-favorite-products';
import { useLastViewedProductsContext } from '../../catalog-data/last-viewed/last-viewed.provider';
import { pickRecords } from '../../catalog-data/normalize-data';
import { useToaster } from '../../core/toaster/toaster.provider';
import { Sample } from '../sample';
import { Actions, Facts } from './plain-parts';

// As the shop server knows them.
const PHONE_A = '+380501234567';
const SHOP_CODE = '123456';

export function CustomerBlock() {
  const bug = useToaster((toaster) => toaster.bug);
  const { user, registrationByPhone, activatePhoneCode, authByGoogle } = useUserContext();
  const beginSignIn = useSignIn();
  const { askToSignOut, deleteProfile } = useSignOut();
  const { favoriteProducts, favoriteProductsList, favoritesAmount, getFavorites } = useFavoriteProducts();
  const cart = useCartContext((store) => store.cart);
  const { lastViewedProducts, lastViewedProductsList, getLastViewedProducts } = useLastViewedProductsContext();

  // The void makes the effect return undefined, because React would take a returned promise for a
  // cleanup function. A failure goes to the toaster.
  useEffect(() => void getLastViewedProducts().catch(bug), [getLastViewedProducts, bug]);

  // Asks for a code and then signs in with the fixed one. A refused request is ignored on purpose,
  // so the outcome depends on the activation alone, and its failure rejects the whole action.
  async function signInByPhone() {
    // The code that was sent before may still hold.
    await registrationByPhone(PHONE_A, `gallery-${Date.now()}`).catch(() => {});
    // The sign-in is begun before the code is sent for checking, because the called function is
    // evaluated before its argument. The function it returns then receives the result.
    await beginSignIn('Phone')(await activatePhoneCode(PHONE_A, SHOP_CODE));
  }

  // Sizes are added only if at least one is set. An empty entry beside a real one is written as
  // "any", so null and 42 give "(any 42)", while null alone leaves just the product.
  const favorites = pickRecords(favoriteProducts, favoriteProductsList ?? []).map(({ unique, favoriteSizes }) =>
    favoriteSizes.some(Boolean) ? `${unique} (${favoriteSizes.map((size) => size || 'any').join(' ')})` : unique,
  );
  // A list that hasn't loaded also ends up empty here, so the facts below test the original list
  // to tell "not loaded yet" from "none".
  const lastViewed = pickRecords(lastViewedProducts ?? {}, lastViewedProductsList ?? []).map(({ unique }) => unique);

  return (
    <Sample title="Customer">
      <Actions
        actions={{
          Guest: askToSignOut,
          'Customer A': signInByPhone,
          'Customer B': async () => beginSignIn('Google')(await authByGoogle({ credential: 'browser-google-token' })),
          'Delete the profile': () => deleteProfile(),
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
