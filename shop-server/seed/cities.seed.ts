import type { City } from '../../source/catalog-data/cities/city.schema';
import { text, type Kept, type Text } from '../texts';

export const KYIV = 7;
export const KHARKIV = 12;
export const ODESA = 15;
export const LVIV = 10;
export const ZAPORIZHZHIA = 5;

const city = (id: number, unique: string, name: Text, whereCase: Text): Kept<City> => ({
  id,
  unique,
  linkUnique: unique,
  name,
  whereCase,
});

/** The cities that have shops. The carriers' directories know them by the same names. */
export const createCities = (): Kept<City>[] => [
  city(KYIV, 'kiev', text('Київ', 'Киев'), text('Києві', 'Киеве')),
  city(KHARKIV, 'khv', text('Харків', 'Харьков'), text('Харкові', 'Харькове')),
  city(ODESA, 'od', text('Одеса', 'Одесса'), text('Одесі', 'Одессе')),
  city(LVIV, 'lvov', text('Львів', 'Львов'), text('Львові', 'Львове')),
  city(ZAPORIZHZHIA, 'zp', text('Запоріжжя', 'Запорожье'), text('Запоріжжі', 'Запорожье')),
];
