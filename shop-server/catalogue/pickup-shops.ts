import type { CartItem } from '../../source/core/user/user.schema';
import { Refusal } from '../call';
import type { ShopData } from '../seed';
import { getStockByCity } from './stock';

/** The open shops of a city that offer pickup and have every line of the cart in stock. */
export function findPickupShops(data: ShopData, city: { id: number }, products: readonly CartItem[]) {
  const lines = products.map(({ id, size, amount }) => {
    const product = data.products.find((product) => product.id === id);
    if (!product) throw new Refusal(4040);
    if (!Object.hasOwn(product.sizes, size)) throw new Refusal(4007);
    if (product.sizes[size]! < amount) throw new Refusal(4041);
    const grid = data.sizesGrids.find((grid) => grid.id === product.sizesGridId);
    return { code: grid?.intersections?.[size], stock: getStockByCity(data, product)[city.id] ?? [] };
  });
  return data.shops.filter(
    ({ id, cityId, tmpClosed }) =>
      cityId === city.id &&
      tmpClosed === 0 &&
      data.stock.some((point) => point.id === id && point.pickup === 1) &&
      lines.every(({ code, stock }) => stock.some((shop) => shop.id === id && shop.rests[String(code)] === 1)),
  );
}
