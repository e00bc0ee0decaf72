import type { Review } from '../../source/product/reviews/review.schema';
import type { Product } from '../catalogue/product';
import { text, type Kept } from '../texts';
import { Random } from './random';

const DAY = 24 * 60 * 60 * 1000;
const NEWEST = Date.parse('2026-01-15T12:00:00Z');

const names = [text('Олена', 'Елена'), text('Тарас', 'Тарас'), text('Марія', 'Мария'), text('Андрій', 'Андрей'), null];
const comments = [
  text('Брали на щодень, за місяць жодних нарікань.', 'Брали на каждый день, за месяц никаких нареканий.'),
  text('Розмір відповідає таблиці.', 'Размер соответствует таблице.'),
  text('Колір наживо трохи темніший, ніж на фото.', 'Цвет вживую чуть темнее, чем на фото.'),
  null,
];
const pluses = [text('Зручно сидить', 'Удобно сидит'), text('Якісні шви', 'Качественные швы'), null];
const minuses = [text('Довго сохне', 'Долго сохнет'), null, null];
const ANSWER = { name: text('Служба турботи', 'Служба заботы'), text: text('Дякуємо за відгук!', 'Спасибо за отзыв!') };

/** Creates as many reviews as the product's record says, with marks that average about its rating. */
export function createReviews({ id: productId, reviewsNumber, rating }: Product): Kept<Review>[] {
  const random = new Random(productId);
  const lowerMark = Math.floor(rating);
  return Array.from({ length: reviewsNumber }, (_, position) => {
    const date = new Date(NEWEST - position * 3 * DAY).toISOString();
    return {
      id: productId * 1000 + position,
      productId,
      date,
      mark: random.next() < rating - lowerMark ? lowerMark + 1 : lowerMark,
      name: random.pick(names),
      text: random.pick(comments),
      plus: random.pick(pluses),
      minus: random.pick(minuses),
      responses: random.next() < 0.3 ? { 1: { date, ...ANSWER } } : null,
    };
  });
}
