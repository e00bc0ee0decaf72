import type { OrderProduct } from '../../catalog-data/products/order-product.schema';
import { color, DARK_THEME, LIGHT_THEME } from '../../components/theme/style.constants';

type ProductNames = Pick<OrderProduct, 'type' | 'brand' | 'model'>;

export const getProductsText = (products: ProductNames[]) =>
  products.map(({ type, brand, model }) => [type, brand, model].filter(Boolean).join(' ')).join(', ');

type StatusColors = { bar: string; text: string; textDARK: string };

/**
 * The keys are the colours that `useOrderStatus` returns: the server's name for a colour or, if the server sends none,
 * the name of the theme.
 */
const COLORS: ReadonlyMap<string, StatusColors> = new Map([
  ['gray', { bar: color.gray, text: color.colorBlockGrayMiddle, textDARK: color.grayLight }],
  // `color.blue` is unreadable on a dark background.
  ['blue', { bar: color.blue, text: color.blue, textDARK: color.colorDiscountsDarkBlue }],
  ['orange', { bar: color.orange, text: color.orange, textDARK: color.orange }],
  ['green', { bar: color.green, text: color.green, textDARK: color.green }],
  [LIGHT_THEME, { bar: color.grayLight, text: color.gray, textDARK: color.grayLight }],
  [DARK_THEME, { bar: color.colorBlockGrayMiddle, text: color.gray, textDARK: color.grayLight }],
]);
const UNKNOWN: StatusColors = { bar: color.blue, text: color.gray, textDARK: color.grayLight };

export const getStatusColors = (statusColor: string) => COLORS.get(statusColor) ?? UNKNOWN;
