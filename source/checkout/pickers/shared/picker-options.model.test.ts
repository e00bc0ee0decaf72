import { expect, it } from 'vitest';
import type { DeliveryType } from '../../../core/delivery/delivery.schema';
import { i18n } from '../../../core/languages/messages';
import { getNoStreetsText } from './picker-options.model';

it.each<[DeliveryType, string, string]>([
  ['meestTD', '', 'Введіть 1 символ та більше'],
  ['meestTD', 'с', 'Варіанти не знайдені'],
  ['novaPoshtaTD', 'с', 'Введіть 2 символи та більше'],
  ['novaPoshtaTD', 'са', 'Варіанти не знайдені'],
  ['pickup', '', 'Варіанти не знайдені'],
])('explains to a customer of %s why "%s" finds no street', (deliveryType, text, explanation) => {
  expect(getNoStreetsText(i18n, deliveryType, text)).toBe(explanation);
});
