import type { DeliveryPoint, DirectoryCity } from './delivery.schema';

export type ListedCity = DirectoryCity & { indexCOATSU: string };
export type NumberedPoint = DeliveryPoint & { number: number | null };

// These stay Ukrainian while the app shows Russian.
function getOnlyCarrier({ id, idMeest, idUkrPoshta }: DirectoryCity) {
  const carriers = [id && 'Нова пошта', idUkrPoshta && 'Укрпошта', idMeest && 'Meest'].filter(Boolean);
  return carriers.length === 1 ? carriers[0] : null;
}

/** The settlements that something can be sent to. One with a single carrier is named with it. */
export function listCities(cities: DirectoryCity[]): ListedCity[] {
  // Checkout knows a settlement by its KOATUU code alone.
  const isServed = (city: DirectoryCity): city is ListedCity =>
    Boolean(city.indexCOATSU && (city.id || city.idMeest || city.idUkrPoshta));
  return cities.filter(isServed).map((city) => {
    const carrier = getOnlyCarrier(city);
    return carrier ? { ...city, name: `${city.name} (${carrier})` } : city;
  });
}

/** By number; those without one come last. */
export function sortPoints(points: DeliveryPoint[]): NumberedPoint[] {
  const place = ({ number }: NumberedPoint) => number ?? Number.MAX_SAFE_INTEGER;
  return points
    .map((point) => {
      const digits = /№(\d+)/.exec(point.name)?.[1];
      return { ...point, number: digits === undefined ? null : Number(digits) };
    })
    .sort((first, second) => place(first) - place(second));
}
