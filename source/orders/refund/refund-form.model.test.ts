import { expect, it } from 'vitest';
import type { RefundProduct } from '../../catalog-data/products/order-product.schema';
import { i18n } from '../../core/languages/messages';
import { checkRefund, type RefundForm } from './refund-form.model';

const product: RefundProduct = {
  id: 7,
  unique: 'sneakers',
  articul: 'A7',
  name: 'Alpha',
  brand: 'Murvento',
  type: 'Кросівки',
  section: 'Чоловічі кросівки',
  image: '',
  size: '42',
  worldSize: '42',
  amount: 2,
  totalFinishPrice: 2400,
  storePoint: 3,
  backLimitDate: null,
  groupId: '1',
};

const filled: RefundForm = {
  surname: "Мар'яненко-Ґудзь",
  name: 'Олена',
  middlename: 'Iванівна',
  email: 'olena@example.com',
  documentType: 'passport',
  series: 'КВ',
  issuedBy: 'Подільським РВ',
  number: '123456',
  date: '02.11.2005',
  reason: 'deffect',
  enteredCorrectly: true,
  approveRefundCard: true,
  approveRefundConditions: true,
};
const idCard = { documentType: 'IDcard', series: '', number: '123456789' };
const onlyLetters = 'має бути тільки латиниця, кирилиця або знак дефіс, без пробілів';

it.each<[string, Partial<RefundForm>, string, string?]>([
  ['a missing surname before all other gaps', { surname: '', name: '', reason: '' }, 'Введіть прізвище', 'surname'],
  ['a surname with a space', { surname: 'Де Вітт' }, `В полі «Прізвище» ${onlyLetters}`, 'surname'],
  ['a missing name', { name: '', email: '' }, "Введіть ім'я", 'name'],
  ['a name with a digit', { name: 'Олена2' }, `В полі «Ім'я» ${onlyLetters}`, 'name'],
  ['a missing patronymic', { middlename: '' }, 'Введіть по батькові', 'middlename'],
  ['a patronymic with a dot', { middlename: 'І.' }, `В полі «По батькові» ${onlyLetters}`, 'middlename'],
  ['a missing e-mail', { email: '' }, 'Введіть пошту', 'email'],
  ['an e-mail in capitals', { email: 'Olena@example.com' }, 'Перевірте дані в полі «Електронна пошта»', 'email'],
  ['a missing type of document', { documentType: '', series: '' }, 'Оберіть тип паспорта'],
  ['a missing series', { series: '', issuedBy: '' }, 'Введіть серію паспорта'],
  ['a series in small letters', { series: 'кв' }, 'Перевірте дані в поле «Серія паспорта»'],
  ['a missing issuer', { ...idCard, issuedBy: '', number: '' }, 'Введіть ким виданий паспорт'],
  ['a missing number', { number: '' }, 'Введіть номер паспорта'],
  ['a number of five digits', { ...idCard, number: '12345' }, 'Проверьте данные в поле «Номер паспорта»'],
  ['a missing date of issue', { date: '', reason: '' }, 'Введіть дату паспорта'],
  ['a missing reason', { reason: '', enteredCorrectly: false }, 'Оберіть причину повернення'],
  [
    'data that the customer has not confirmed',
    { enteredCorrectly: false, approveRefundCard: false },
    'Оберіть дані паспотра введені коректно',
  ],
  [
    'missing consent to a refund to the saved card',
    { approveRefundCard: false, approveRefundConditions: false },
    'Оберіть що ви згодні з тим, що повернення коштів буде здійснено на картку, збережену в особистому кабінеті',
  ],
  [
    'missing consent to the conditions',
    { approveRefundConditions: false },
    'Оберіть що ви згодні з умовами повернення товару',
  ],
])('finds %s', (_name, fields, message, field) => {
  expect(checkRefund({ ...filled, ...fields }, [product], i18n)).toEqual({ gap: { message, field } });
});

it("checks the refund form's products after its document fields, but before its reason field", () => {
  const message = 'Оберіть товари для повернення';
  expect(checkRefund({ ...filled, reason: '' }, [], i18n).gap?.message).toBe(message);
  expect(checkRefund({ ...filled, date: '' }, [], i18n).gap?.message).not.toBe(message);
});

it.each([
  ['a passport', {}],
  ['an ID card, which has no series', idCard],
  ['an ID card with six digits', { ...idCard, number: '123456' }],
])('accepts %s, and sends each line with all its fields and a price', (_name, fields) => {
  const form = { ...filled, ...fields };
  const { series, issuedBy, number, date, ...others } = form;
  expect(checkRefund(form, [product], i18n).body).toEqual({
    ...others,
    document: { series, issuedBy, number, date },
    products: [{ ...product, price: 2400 }],
  });
});
