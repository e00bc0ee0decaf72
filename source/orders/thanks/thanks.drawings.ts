import { area, boxed, line } from '../../components/icons/drawing';
import { color } from '../../components/theme/style.constants';

/** Bolder than the usual tick, because this one stands alone on its badge. */
export const tick = boxed(22, 17, { ...line('M2 9l6 6L20 2', color.dark), weight: 1.6 });

/** A parcel that is on its way. */
export const parcel = boxed(
  48,
  48,
  area('M18.5 6h7l1.5 10v9l-5-3-5 3v-9z', color.yellowAccent),
  line('M4 16l4.4-8.3a3 3 0 0 1 2.65-1.7h21.9a3 3 0 0 1 2.65 1.7l4.4 8.3v21a4 4 0 0 1-4 4h-28a4 4 0 0 1-4-4zM4 16h36'),
  line('M18.5 6l-1.5 10v9l5-3 5 3v-9l-1.5-10'),
  area('M28 37a9 9 0 1 0 18 0a9 9 0 1 0 -18 0', color.green),
  line('M33 37.2l2.9 2.9 5.2-6', color.white),
);

/** A phone that asks for one of four partial payments. */
export const payInPhone = boxed(
  48,
  48,
  line('M11.5 7a4.5 4.5 0 0 1 4.5-4.5h16a4.5 4.5 0 0 1 4.5 4.5v34a4.5 4.5 0 0 1-4.5 4.5h-16a4.5 4.5 0 0 1-4.5-4.5z'),
  line('M21.5 6.2h5'),
  line('M23 20.5v-7.5a7.5 7.5 0 1 0 7.5 7.5z'),
  area('M25.3 18.2v-7.5a7.5 7.5 0 0 1 7.5 7.5z', color.yellowAccent),
  area('M19.5 32.5h9a3.5 3.5 0 0 1 0 7h-9a3.5 3.5 0 0 1 0-7z', color.yellowAccent),
  line('M21.8 36.1l1.6 1.6 3-3.4', color.dark),
);
