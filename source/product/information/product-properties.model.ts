import { pickRecords } from '../../catalog-data/normalize-data';
import type { ProductProperties } from '../../catalog-data/products/product.schema';

/** The server sends texts, or records by id. */
export const getPropertiesNames = (properties: ProductProperties, ids: number[] | null) =>
  Array.isArray(properties) ? properties : pickRecords(properties, ids ?? []).map(({ name }) => name);
