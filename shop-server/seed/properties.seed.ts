import type { ProductProperties, Property } from '../../source/catalog-data/products/product.schema';
import { text, type Kept } from '../texts';

const WATER = { id: 1, name: text('Захист від води', 'Защита от воды'), parentId: 0 };
const REFLECTORS = { id: 2, name: text('Світловідбивні елементи', 'Светоотражающие элементы'), parentId: 0 };
const INSOLE = { id: 3, name: text('Знімна устілка', 'Съёмная стелька'), parentId: 0 };
const ZIPPERS = { id: 4, name: text('Кишені на блискавці', 'Карманы на молнии'), parentId: 0 };
const SEAMS = { id: 5, name: text('Плоскі шви', 'Плоские швы'), parentId: 0 };

const byId = (...properties: Kept<Property>[]) =>
  Object.fromEntries(properties.map((property) => [property.id, property]));

/**
 * Product features, by the slug of the product. A product without an entry has the features of its section, which are
 * listed by the section's id.
 */
export const createProperties = (): Record<string, Kept<ProductProperties>> => ({
  rich: byId(WATER, REFLECTORS, INSOLE),
  bare: [text('Одна пара', 'Одна пара'), text('Можна прати в машині', 'Можно стирать в машине')],
  101: byId(REFLECTORS, INSOLE),
  111: byId(WATER, INSOLE),
  102: byId(WATER, INSOLE),
  104: byId(INSOLE),
  151: byId(WATER, ZIPPERS, REFLECTORS),
  152: byId(SEAMS),
  153: byId(SEAMS, REFLECTORS),
  154: byId(SEAMS),
  155: byId(ZIPPERS),
  201: byId(WATER, ZIPPERS),
});
