import { pickRecords } from '../../catalog-data/normalize-data';
import type { ProductProperties } from '../../catalog-data/products/product.schema';

/** The names of a product's properties. The server sends either the names or records by id. */
export const getPropertiesNames = (properties: ProductProperties, ids: number[] | null) =>
  Array.isArray(properties) ? properties : pickRecords(properties, ids ?? []).map(({ name }) => name);
