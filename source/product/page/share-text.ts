import type { I18n } from '@lingui/core';
import { Product } from '../../catalog-data/products/product.model';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { appConfig } from '../../core/config';
import type { Language } from '../../core/languages/locales.constants';

type Shared = Pick<ProductCard, 'unique' | 'price' | 'salePrice'>;

/** The text to share: the product's name, its price and the URL of its page on the website. */
export function getShareText(fullName: string, { unique, price, salePrice }: Shared, i18n: I18n, language: Language) {
  // ціна; грн
  const cost = `${i18n._('A9gFFL')} ${Product.getProductSalePrice(salePrice, price)} ${i18n._('+pVCYF')}`;
  return `${fullName}, ${cost} ${appConfig.appUrl}/${language}/product/${encodeURIComponent(unique)}/`;
}
