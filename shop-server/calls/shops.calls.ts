import { z } from 'zod';
import { pickupShopsSchema, shopsSchema } from '../../source/catalog-data/shops/shop.schema';
import { Refusal, route, type Call } from '../call';
import { getStockByCity } from '../catalogue/stock';
import { cartLinesSchema } from './cart.calls';

const cartSchema = z.object({
  cart: z.object({ promoCode: z.string(), paidType: z.string() }),
  products: cartLinesSchema,
});

/** The shops of a city that hold every line of the cart and hand out orders. */
function findPickupShops(call: Call) {
  const { data } = call.shop;
  const city = data.cities.find(({ linkUnique }) => linkUnique === call.params.cityUnique);
  if (!city) throw new Refusal(4043);

  const { products } = call.body(cartSchema, 4005);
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

export const shopsRoutes = [
  route('GET /shops-service/', shopsSchema, ({ shop }) => shop.data.shops),
  route('POST /shops-service/cities/:cityUnique/', pickupShopsSchema, findPickupShops),
];
