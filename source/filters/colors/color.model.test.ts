import { expect, it } from 'vitest';
import { Color } from './color.model';

it.each([
  ['ua', 'кросівки', 'сірий', 'сірі'],
  ['ua', 'сандалі', 'темно-синій', 'темно-сині'],
  ['ua', 'куртка', 'сірий', 'сіра'],
  ['ua', 'куртка', 'синій', 'синя'],
  ['ua', 'взуття', 'синій', 'синє'],
  ['ua', 'рюкзак', 'чорний', 'чорний'],
  ['ua', 'пальто', 'сірий', 'сірий'],
  ['ua', 'Кросівки, кеда', 'білий', 'білі'],
  ['ua', 'товари', 'хакі', 'хакі'],
  ['ua', 'товари', '', ''],
  ['ua', 'и', 'білий', 'білий'],
  ['ua', ' шорти', 'білий', 'білий'],
  ['ua', 'ШОРТИ', 'білий', 'білий'],
  ['ru', 'товары', 'голубой', 'голубые'],
  ['ru', 'полотенца', 'белый', 'белые'],
  ['ru', 'брюки', 'синий', 'синие'],
  ['ru', 'куртка', 'синий', 'синий'],
  ['ru', 'обувь', 'золотой', 'золотая'],
  ['ru', 'платье', 'белый', 'белое'],
  ['ru', 'пальто', 'серый', 'серое'],
  ['ru', 'бельё', 'серый', 'серый'],
] as const)('%s: with "%s", "%s" becomes "%s"', (language, noun, colour, expected) => {
  expect(Color.getDeclinatedColor(noun, colour, language)).toBe(expected);
});

it('has a picture for each swatch that is a gradient', () => {
  const swatches = Object.entries(Color.colorsStyle());
  const gradients = swatches.filter(([, value]) => !value?.startsWith('#')).map(([slug]) => slug);
  expect([...gradients, 'bronzovoy']).toEqual(Object.keys(Color.colorsGradients()));
});
