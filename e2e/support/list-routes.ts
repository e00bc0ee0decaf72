import { CartPage } from './cart';
import { FavoritesPage, writeWishes } from './favorites';
import type { Phone } from './phone';
import { ProductPage } from './product-page';
import { expectScreen } from './screens';
import type { Shop } from './shop';

/** The ways to open a list of products for men. The keys are the routes under which the list opens. */
export const listRoutes = {
  productList: (phone: Phone) => phone.open({ link: '/catalog/krosivki/male/' }),
  productListFromNotification: (phone: Phone) =>
    phone.open({ press: { notification: {}, data: { url: '/catalog/krosivki/male/' } } }),
  async productListRootScreen(phone: Phone, shop: Shop) {
    const favorites = new FavoritesPage(phone, shop);
    await favorites.open({ wishes: writeWishes('no-grid') });
    await favorites.button('Схожі моделі').click();
  },
  async productListFromBasket(phone: Phone, shop: Shop) {
    await new CartPage(phone, shop).open([['plain', 'M', 1]]);
    await phone.page.getByTestId('proposals-last-card').click();
  },
  async productListFromHost(phone: Phone, shop: Shop) {
    const product = await new ProductPage(phone, shop).leaveOutRelated();
    await product.open('plain');
    await product.chooseSize('M');
    await product.mainButton.click();
    await phone.page.getByTestId('proposals-last-card').click();
  },
};

export type ListRoute = keyof typeof listRoutes;

/** Starts the app and goes to a list. */
export async function openList(route: ListRoute, phone: Phone, shop: Shop) {
  await listRoutes[route](phone, shop);
  await expectScreen(phone.page, route, { filterParams: { genders: ['male'] } });
}
