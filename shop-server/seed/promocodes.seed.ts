import { addHours, subDays } from 'date-fns';
import { text, type Text } from '../texts';
import { CUSTOMER_A } from './customers.seed';

export type KeptPromocode = {
  promo: string;
  description: Text;
  percent: number;
  /** Whether the promocode also covers products on sale. */
  coversSale: boolean;
  /** The minimum sum of the cart. */
  minSum: number;
  /** The owner of a personal code, which can be used only once. Null for a code that everybody can use. */
  userId: number | null;
  isUsed: boolean;
  start: string;
  end: string;
};

export function createPromocodes(now: Date): KeptPromocode[] {
  const code = (
    promo: string,
    percent: number,
    hoursLeft: number,
    description: Text,
    fields: Partial<KeptPromocode> = {},
  ) => ({
    promo,
    description,
    percent,
    coversSale: true,
    minSum: 0,
    userId: null,
    isUsed: false,
    start: subDays(now, 20).toISOString(),
    end: addHours(now, hoursLeft).toISOString(),
    ...fields,
  });
  const personal = { userId: CUSTOMER_A };
  return [
    code('SPORT15', 15, 30 * 24, text('−15 % на товари за повною ціною', '−15 % на товары по полной цене'), {
      coversSale: false,
    }),
    code('RAZOM20', 20, 30 * 24, text('−20 % на замовлення від 15 000 грн', '−20 % на заказ от 15 000 грн'), {
      minSum: 15_000,
    }),
    code('LITO10', 10, -24, text('−10 % до кінця літа', '−10 % до конца лета')),
    code('SVYATO20', 20, 10, text('−20 % до вашого свята', '−20 % к вашему празднику'), personal),
    code('DYAKUYEMO12', 12, 30, text('−12 % за рік із нами', '−12 % за год с нами'), personal),
    code('VIDHUK3', 3, 5 * 24, text('−3 % за відгук', '−3 % за отзыв'), personal),
    code('PERSHE10', 10, 5 * 24, text('−10 % на перше замовлення', '−10 % на первый заказ'), {
      ...personal,
      isUsed: true,
    }),
  ];
}
