import { expect, it } from 'vitest';
import { appConfig } from '../../core/config';
import { i18n } from '../../core/languages/messages';
import { getShareText } from './share-text';

it("the share text contains the price to pay and a link to the product in the customer's language", () => {
  const share = (salePrice: number | null) =>
    getShareText('Кросівки Murvento Alpha', { unique: 'alpha', price: 4000, salePrice }, i18n, 'ru');

  expect(share(3000)).toBe(`Кросівки Murvento Alpha, ціна 3000 грн ${appConfig.appUrl}/ru/product/alpha/`);
  expect([share(null), share(0)]).toEqual([expect.stringContaining(' 4000 '), expect.stringContaining(' 4000 ')]);
});
