import type { FullUser } from '../source/core/user/user.schema';
import { CartPage, writeCart } from './support/cart';
import { holdAnswer } from './support/late-answer';
import type { Phone } from './support/phone';
import { expectScreen } from './support/screens';
import type { Shop } from './support/shop';
import { expect, test as base } from './support/test';

const CUSTOMER_B = 102;
const PHONE = '+380931234567';
const PHONE_WITH_CARD = '+380671112233';
const EMAIL = 'taras@example.com';
const EMAIL_OF_A = 'olena@example.com';
const CODE = '123456';
const GET_CARD = 'Отримати клубну картку';
const proved = { phone: PHONE, phoneCodeConfirmed: true, confirmed: true };
const holder = { surname: 'Мельник', name: 'Тарас', birthday: '02.11.1985' };

/** The account's forms, each a screen of its own: a phone number, an e-mail, the club card. */
class ContactForms {
  readonly page;
  readonly phoneField;
  readonly emailField;
  readonly codeField;

  constructor(
    readonly phone: Phone,
    readonly shop: Shop,
  ) {
    this.page = phone.page;
    this.phoneField = this.field('Телефон');
    this.emailField = this.field('E-mail');
    this.codeField = this.field(/^(Код iз Viber\/SMS|Введіть код)$/);
  }

  field = (name: string | RegExp) => this.page.getByRole('textbox', { name, exact: true });
  button = (name: string | RegExp) => this.page.getByRole('button', { name, exact: true });
  press = (name: string | RegExp) => this.button(name).click();
  expectToast = (text: string) => expect(this.page.getByRole('alert').filter({ hasText: text }).first()).toBeVisible();

  /** Signs the customer in and opens a form by its button in the gallery. */
  async open(form: 'Phone' | 'From the settings' | 'Club card', token = 'seed-token-b') {
    await this.phone.keep({ PHPSESSID: token });
    await this.phone.open({ gallery: 'contacts' });
    await this.press(form);
  }

  async confirm(code = CODE) {
    await this.codeField.fill(code);
    await this.press('Підтвердити');
  }

  readCustomer = async () => (await this.shop.read<FullUser[]>('users')).find(({ id }) => id === CUSTOMER_B);
  /** The shop knows this of the customer already. */
  async fillProfile(fields: Partial<FullUser>) {
    const users = await this.shop.read<FullUser[]>('users');
    const filled = users.map((user) => (user.id === CUSTOMER_B ? { ...user, ...fields } : user));
    await this.shop.write('users', filled);
  }
}

const test = base.extend<{ forms: ContactForms }>({
  forms: ({ phone, shop }, use) => use(new ContactForms(phone, shop)),
});

test.describe("from the cart's chip to the prices of a club card", () => {
  for (const [name, number, isCardNew] of [
    ['by a new card', '093 123-45-67', true],
    ['by the card that belongs to the number', PHONE_WITH_CARD, false],
  ] as const) {
    test(name, async ({ forms, phone, shop, page }) => {
      const cart = new CartPage(phone, shop);
      await forms.fillProfile(holder);
      const lines = await cart.choose([['plain', 'M', 1]]);
      await cart.open([], { PHPSESSID: 'seed-token-b', cart: writeCart(lines) });
      await cart.expectLines('1 200 грн');
      await cart.summary.getByRole('button', { name: 'Активуйте картку' }).click();

      // Pasted, it lands behind the country's code.
      await expect(forms.phoneField).toHaveValue('+38');
      await page.keyboard.insertText(number);
      await expect(forms.phoneField).toHaveValue(/^\+380\d{9}$/);
      await forms.press('Отримати SMS з кодом');
      await forms.confirm();
      if (isCardNew) await forms.press(GET_CARD);

      await expectScreen(page, 'basket');
      await expect(cart.summary).toContainText('Застосовано');
      await cart.expectLines('1 080 грн1 200 грн');
    });
  }
});

test.describe('in a window of half the height, as when the keyboard is open', () => {
  test.use({ viewport: { width: 360, height: 370 } });

  test('a phone number counts only after its code, and another code only after three minutes', async ({
    forms,
    phone,
    shop,
    page,
  }) => {
    await forms.open('Phone');
    await forms.phoneField.fill(PHONE);
    await forms.button('Отримати SMS з кодом').dblclick();
    await forms.confirm('111111');
    await forms.expectToast('Введіть правильний код із СМС');
    await expect(forms.codeField).toHaveValue('111111');
    await expect(forms.button('Відправити повторно')).toBeDisabled();
    expect(await shop.calls(/sendPhoneCode/)).toHaveLength(1);

    await forms.press('Редагувати');
    await expect(forms.phoneField).toBeFocused();
    await forms.press('Отримати SMS з кодом');
    await forms.expectToast('можливо кожні 3 хвилини');
    await expect(forms.phoneField).toHaveValue(PHONE);
    expect(await forms.readCustomer()).toMatchObject({ phone: null });

    await shop.shiftClock(3 * 60_000);
    await forms.press('Отримати SMS з кодом');
    await expect(forms.codeField).toHaveValue('');
    await forms.confirm();
    await expectScreen(page, 'addEditDiscountScreen');
    expect(await forms.readCustomer()).toMatchObject({ phone: PHONE });
    await phone.pressBack();
    await expectScreen(page, 'gallery');
  });

  test('an e-mail that is taken or has a wrong code is refused, and stays in its field', async ({ forms, page }) => {
    await forms.open('From the settings');
    await forms.emailField.fill(EMAIL_OF_A);
    await forms.press('Отримати код');
    await forms.expectToast('Користувач з таким e-mail існує');
    await expect(forms.emailField).toHaveValue(EMAIL_OF_A);

    await forms.emailField.fill(EMAIL);
    await forms.press('Отримати код');
    await forms.confirm('111111');
    await forms.expectToast('Введіть правильний код із отриманого листа');
    await expect(forms.emailField).toHaveValue(EMAIL);
    expect(await forms.readCustomer()).toMatchObject({ email: null });

    await forms.confirm();
    await expectScreen(page, 'gallery');
    expect(await forms.readCustomer()).toMatchObject({ email: EMAIL });
    await forms.press('From the settings');
    await expect(page.getByRole('heading', { name: 'Змінити електронну пошту' })).toBeVisible();
  });

  test('the club-card form names the first empty field', async ({ forms, shop, page }) => {
    await forms.fillProfile(proved);
    await forms.open('Club card');
    await forms.press(GET_CARD);
    await forms.expectToast('Введіть прізвище');
    await forms.field('Прізвище').fill('Мельник ');
    await forms.press(GET_CARD);
    await forms.expectToast("Введіть ім'я");
    await forms.field("Ім'я").fill('Тарас');
    await forms.press(GET_CARD);
    await forms.expectToast('Введіть дату народження');
    expect(await shop.calls('POST /discountCard/')).toEqual([]);

    // Not today: the log's own date would count as a customer's birthday.
    for (const name of ['Дата народження', /▾/, '1990', 'березень', '1', 'Готово']) await forms.press(name);
    await forms.press(GET_CARD);
    await expectScreen(page, 'gallery');
    expect(await forms.readCustomer()).toMatchObject({ ...holder, birthday: '01.03.1990', card: expect.any(String) });
  });

  test('the club-card form stays open until there is a card', async ({ forms, shop, page }) => {
    await forms.fillProfile({ ...proved, ...holder, surname: '7' });
    await forms.open('Club card');
    await forms.press(GET_CARD);
    await forms.expectToast('Некоректне прізвище користувача');
    await forms.field('Прізвище').fill(holder.surname);

    const nothing = JSON.stringify({ code: 200, status: 'ok', data: null });
    await shop.rule({ method: 'POST', path: '/discountCard/', contentType: 'application/json', body: nothing });
    await forms.press(GET_CARD);
    await forms.expectToast('Не вдалося оновити дані дисконтної картки');
    await expect(forms.field('Прізвище')).toHaveValue(holder.surname);

    // Now the card is made, though the answer does not name it.
    await shop.rule({ method: 'POST', path: '/discountCard/', envelope: { data: null } });
    await forms.press(GET_CARD);
    await forms.expectToast('Клубна карта додана');
    await expectScreen(page, 'gallery');
  });

  test("a card holder's form takes no typed name back, and sends nothing while it equals his profile", async ({
    forms,
    shop,
    page,
  }) => {
    await forms.open('Club card', 'seed-token-a');
    await expect(forms.field('Прізвище')).toHaveValue('Коваленко');
    await forms.press('Зберегти дані');
    await expectScreen(page, 'gallery');
    expect(await shop.calls('PUT /discountCard/')).toEqual([]);

    const cards = await shop.read<object[]>('cards');
    await shop.write(
      'cards',
      cards.map((card) => ({ ...card, surname: 'Коваль', name: 'Ольга' })),
    );
    const card = await holdAnswer(page, 'GET', /\/discountCard\//);
    await forms.press('Club card');
    await forms.field('Прізвище').fill('Шевченко');
    await card.deliver();
    await expect(forms.field("Ім'я")).toHaveValue('Ольга');
    await expect(forms.field('Прізвище')).toHaveValue('Шевченко');
    await forms.press('Зберегти дані');
    await forms.expectToast('Дані оновлені');
    await expectScreen(page, 'gallery');
  });
});

test('who leaves while the server answers is not called back, and reads how it went', async ({
  forms,
  phone,
  page,
}) => {
  /** Leaves the form in front for another one before this request is answered. */
  async function leave(request: [method: string, address: RegExp], submit: string, next: string, toast: string) {
    const answer = await holdAnswer(page, ...request);
    await forms.press(submit);
    await answer.isMade;
    await phone.pressBack();
    await forms.press(next);
    await answer.deliver();
    await forms.expectToast(toast);
  }

  await forms.fillProfile(holder);
  await forms.open('Phone');
  await forms.phoneField.fill(PHONE);
  await forms.press('Отримати SMS з кодом');
  await forms.codeField.fill(CODE);
  await leave(['PUT', /\/phone\//], 'Підтвердити', 'From the settings', 'Телефон підтверджено');
  await expectScreen(page, 'editEmailScreen');

  await forms.emailField.fill(EMAIL);
  await forms.press('Отримати код');
  await forms.codeField.fill(CODE);
  await leave(['PUT', /\/email\//], 'Підтвердити', 'Club card', 'Електронну пошту додано');
  await expectScreen(page, 'addEditDiscountScreen');

  await leave(['POST', /\/discountCard\//], GET_CARD, 'From the settings', 'Клубна карта додана');
  await expectScreen(page, 'editEmailScreen');
});
