import { CUSTOMER_ID } from './support/checkout';
import { holdAnswer, letTimeoutPass } from './support/late-answer';
import { CUSTOMER_B, ProfileFormPage } from './support/profile-form';
import { expectScreen, findTab, readKept } from './support/screens';
import { SignInPage } from './support/sign-in';
import { expect, test as base } from './support/test';
import { expectNoToast, holdToasts, swipeToastsAway } from './support/toasts';

const SAVED = 'Дані користувача успішно збережені';
const GET_CARD = 'Отримати клубну картку';
const ID_B = 102;
const KEPT_SIZES = ['PREFERRED_CLOTHES_SIZE', 'PREFERRED_SHOES_SIZE', 'PREFERRED_ACCESSORIES_SIZE'];

const test = base.extend<{ form: ProfileFormPage }>({
  form: ({ phone, shop }, use) => use(new ProfileFormPage(phone, shop)),
});

test('a double tap saves the profile only once, and the app then uses the new name, sizes and gender', async ({
  form,
  phone,
  page,
}) => {
  await form.openForm();
  await expect(form.saveButton).toBeDisabled();
  await form.field('Прізвище').fill("Д'Арк-Коваленко");
  await form.choose('Показувати товари', 'Чоловікам');
  await form.choose('Одяг', 'XL');
  await form.choose('Взуття, довжина устілки, см', '25 см', '25');
  await form.choose('Місто', 'Львів');
  await form.saveButton.dblclick();
  await form.expectToast(SAVED);
  await expect(form.saveButton).toBeDisabled();
  await phone.waitForQuiet();

  expect(await form.readSaves()).toHaveLength(1);
  expect(await form.readCustomer(CUSTOMER_ID)).toMatchObject({
    surname: "Д'Арк-Коваленко",
    middleName: 'Іванівна',
    gender: 'male',
    cityLinkUnique: 'lvov',
    birthday: '14.05.1990',
    ownSizes: { clothesSize: 'XL', shoesSize: '25', accessoriesSize: 'S' },
    smsNotifications: true,
  });
  expect(await Promise.all(KEPT_SIZES.map((key) => readKept(page, key)))).toEqual(['XL', '25', 'S']);

  await phone.pressBack();
  await expect(form.nameLine).toContainText("Д'Арк-Коваленко Олена");
  await findTab(page, 'catalogTab').click();
  await expect(page.getByRole('tab', { name: 'Чоловікам', selected: true })).toBeVisible();
});

test('if the shop refuses to save the profile, the app says why, and keeps all values for the next save', async ({
  form,
  shop,
  page,
}) => {
  await form.openForm();
  const changed = { "Ім'я": 'Леся', 'Дата народження': '15.05.1990', Одяг: 'L' };
  await form.field("Ім'я").fill('Леся');
  await form.row('Дата народження').click();
  for (const name of ['15', 'Готово']) await form.button(name).click();
  await form.choose('Одяг', 'L');
  await shop.rule({ method: 'POST', path: '/users/:id/', times: 1, envelope: { code: 40005, status: 'error' } });
  await form.saveButton.click();
  await form.expectToast('Некоректна дата народження');
  await form.expectShown(changed);
  await expectNoToast(form.toast(SAVED));
  expect(await readKept(page, 'PREFERRED_CLOTHES_SIZE')).toBeNull();

  await form.saveButton.click();
  await form.expectToast(SAVED);
  await form.expectShown(changed);
  expect(await form.readCustomer(CUSTOMER_ID)).toMatchObject({ name: 'Леся', birthday: '15.05.1990' });
});

test('an error in the profile form replaces the message that the profile has been saved', async ({ form, page }) => {
  await holdToasts(page);
  await form.openForm();
  await form.field("Ім'я").fill('Леся');
  await form.saveButton.click();
  await form.expectToast(SAVED);

  await form.field("Ім'я").fill('Леся Марія');
  await form.saveButton.click();
  await expect(form.toasts).toHaveText(/має бути/);
});

test('a customer with an empty profile is told what is missing, one field at a time, and can then save', async ({
  form,
}) => {
  await form.openForm(CUSTOMER_B);
  await form.expectShown({ 'Показувати товари': 'Чоловікам', Місто: '' });
  await expect(form.saveButton).toBeDisabled();
  for (const [label, text, fault] of [
    ["Ім'я", 'Марко', 'Введіть прізвище'],
    ['Прізвище', 'Мель ник', 'В полі «Прізвище» має бути тільки латиниця, кирилиця або знак дефіс, без пробілів'],
    ['Прізвище', 'Мельник ', 'Введіть по батькові'],
  ] as const) {
    await form.field(label).fill(text);
    await form.saveButton.click();
    await form.expectToast(fault);
  }
  expect(await form.readSaves()).toEqual([]);

  await form.field('По батькові').fill('Ілліч');
  await form.saveButton.click();
  await form.expectToast(SAVED);
  await expect(form.saveButton).toBeDisabled();
  expect(await form.readCustomer(ID_B)).toMatchObject({
    name: 'Марко',
    surname: 'Мельник',
    gender: 'male',
    birthday: null,
    ownSizes: { clothesSize: '' },
  });
});

test('a customer whose club card no longer exists is led to a form that asks for the city first', async ({
  form,
  phone,
}) => {
  await form.writeCustomer(ID_B, { phone: '+380671112233', phoneCodeConfirmed: true, card: '2900000067890' });
  await form.open(CUSTOMER_B);
  await form.arrow.click();
  await form.expectBarcode();
  await form.writeCustomer(ID_B, { card: null });
  await form.visitForm();
  await phone.waitForQuiet();
  await phone.pressBack();
  await form.button('Перейти в особистий кабінет').click();

  const save = form.button(GET_CARD);
  await save.click();
  await form.expectToast('Оберіть найближчий магазин');
  await form.choose('Місто', 'Одеса');
  await save.click();
  await form.expectToast('Введіть прізвище');
  await form.fill({ Прізвище: 'Мельник', "Ім'я": 'Марко', 'По батькові': 'Ілліч' });
  await save.click();
  await form.expectToast(SAVED);
  await expect(save).toBeEnabled();
  expect(await form.readCustomer(ID_B)).toMatchObject({ surname: 'Мельник', cityLinkUnique: 'od' });
});

test('the profile form does not show the sizes of the previous customer to the next one', async ({
  form,
  phone,
  shop,
  page,
}) => {
  test.slow();
  await form.openForm({ PREFERRED_CLOTHES_SIZE: 'XL' });
  await form.expectShown({ Одяг: 'XL' });
  await phone.pressBack();
  await form.signOut();
  await form.visit();
  await new SignInPage(phone, shop).google.click();
  await form.visitForm();
  await form.expectShown({ Одяг: '' });
  expect(await readKept(page, 'PREFERRED_CLOTHES_SIZE')).toBe('XL');
});

test('the rest of the profile form can be saved even if the sizes to choose from fail to load', async ({
  form,
  page,
}) => {
  await page.clock.install();
  let isHanging = true;
  await page.route('**/api/sizesGridsManuals/?*', (route) => (isHanging ? undefined : route.continue()));
  await form.openForm();
  await form.field('Прізвище').fill('Шевченко');
  await form.saveButton.click();
  await form.expectToast(SAVED);

  await letTimeoutPass(page, 20_000);
  isHanging = false;
  await form.button('Ще раз').click();
  await form.choose('Одяг', 'XL');
});

test("if the customer's record loads late, it changes only fields that were neither edited nor saved", async ({
  form,
  phone,
}) => {
  await form.open();
  await phone.waitForQuiet();
  await form.writeCustomer(CUSTOMER_ID, { middleName: 'Петрівна', surname: 'Мельник' });
  const record = await form.holdRecord();
  await form.visitForm();
  await record.isMade;
  await form.field('Прізвище').fill('Шевченко');
  await form.choose('Одяг', 'L');
  await record.deliver();
  await form.expectShown({ 'По батькові': 'Петрівна', Прізвище: 'Шевченко', Одяг: 'L' });

  await phone.pressBack();
  const olderRecord = await form.holdRecord();
  await form.visitForm();
  await olderRecord.isMade;
  await form.expectShown({ Прізвище: 'Мельник', Одяг: 'M' });
  await form.field('Прізвище').fill('Бондар');
  await form.saveButton.click();
  await form.expectToast(SAVED);
  await olderRecord.deliver();
  await form.field("Ім'я").fill('Леся');
  await form.saveButton.click();
  await expect.poll(form.readSaves).toHaveLength(2);
  expect(await form.readCustomer(CUSTOMER_ID)).toMatchObject({ name: 'Леся', surname: 'Бондар' });
});

test('contact data entered on other screens appears in the profile form, and is saved with it', async ({
  form,
  page,
}) => {
  await form.writeCustomer(ID_B, { birthday: '02.11.1985' });
  await form.openForm(CUSTOMER_B);
  await form.field('По батькові').fill('Ілліч');

  const typeCode = async () => {
    await page.getByRole('textbox', { name: /^(Код iз Viber\/SMS|Введіть код)$/ }).fill('123456');
    await form.button('Підтвердити').click();
  };
  await form.row('Телефон').click();
  await page.getByRole('textbox', { name: 'Телефон' }).fill('+380931234567');
  await form.button('Отримати SMS з кодом').click();
  await typeCode();
  await expectScreen(page, 'addEditDiscountScreen');
  await page.getByRole('textbox', { name: 'Прізвище' }).last().fill('Мельник');
  await page.getByRole('textbox', { name: "Ім'я" }).last().fill('Тарас');
  await form.button(GET_CARD).click();
  await expectScreen(page, 'profileSettingScreen');

  await form.row('E-mail').click();
  await page.getByRole('textbox', { name: 'E-mail' }).fill('taras@example.com');
  await form.button('Отримати код').click();
  await typeCode();
  await expectScreen(page, 'profileSettingScreen');

  const known = { phone: '+380931234567', email: 'taras@example.com', surname: 'Мельник', name: 'Тарас' };
  await form.expectShown({
    Прізвище: known.surname,
    "Ім'я": known.name,
    'По батькові': 'Ілліч',
    'E-mail': known.email,
  });
  await form.row('Телефон').click();
  await form.expectToast('Неможливо редагувати номер телефону після підтвердження');
  await swipeToastsAway(page);
  await form.saveButton.click();
  await form.expectToast(SAVED);
  expect(await form.readSaves()).toMatchObject([{ ...known, middleName: 'Ілліч' }]);
});

test('a list in the profile form opens at the selected value, and going back changes nothing', async ({
  form,
  phone,
  page,
}) => {
  const ownSizes = { clothesSize: 'M', shoesSize: '30', accessoriesSize: 'S' };
  await form.writeCustomer(CUSTOMER_ID, { ownSizes });
  await form.openForm();
  for (const [row, chosen] of [
    ['Показувати товари', 'Жінкам'],
    ['Одяг', 'M'],
    ['Взуття', '30 см'],
    ['Місто', 'Київ'],
  ] as const) {
    await form.row(row).click();
    const option = page.getByRole('radio', { name: chosen, exact: true });
    await expect(option).toBeChecked();
    await expect(option).toBeInViewport({ ratio: 1 });
    await phone.pressBack();
    await expectScreen(page, 'profileSettingScreen');
  }
  await form.expectShown({ 'Показувати товари': 'Жінкам', Одяг: 'M', Місто: 'Київ' });
  await expect(form.saveButton).toBeDisabled();
  await form.choose('Одяг', 'S');
  await form.expectShown({ Місто: 'Київ' });
});

test.describe('in a window of half the height', () => {
  test.use({ viewport: { width: 360, height: 370 } });

  test('when the keyboard is open, the focused field and the save button stay visible', async ({ form, page }) => {
    await form.openForm();
    for (const [label, next] of [
      ['Прізвище', "Ім'я"],
      ["Ім'я", 'По батькові'],
    ] as const) {
      await form.field(label).click();
      await page.keyboard.press('Enter');
      await expect(form.field(next)).toBeFocused();
      await expect(form.field(next)).toBeInViewport({ ratio: 1 });
    }
    await page.keyboard.press('Control+A');
    await page.keyboard.type('Андріївна-Іванівна-Марківна');
    await form.expectShown({ 'По батькові': 'Андріївна-Іванівна-М' });
    await expect(form.saveButton).toBeInViewport({ ratio: 1 });
    await form.saveButton.click();
    await form.expectToast(SAVED);
  });
});

test('if the session ends while the profile form is open, no personal data is left on the phone', async ({
  form,
  phone,
  page,
}) => {
  await form.openForm();
  await form.field('Прізвище').fill('Шевченко');
  await form.row('Місто').click();
  await expect(page.getByRole('radio', { name: 'Київ' })).toBeChecked();
  await phone.endSession();
  await expect(page.getByRole('radio', { name: 'Київ' })).not.toBeChecked();
  await phone.pressBack();
  await expectScreen(page, 'profileSettingScreen');
  const readPage = () => page.evaluate(() => document.body.innerHTML + JSON.stringify(localStorage));
  await expect.poll(readPage).not.toMatch(/Шевченко|Коваленко|Олена|Іванівна|501234567|olena|14\.05\.1990|24\.5/);
});

test('a customer whose record fails to load can load it again or sign out', async ({ form, shop, page }) => {
  await shop.rule({ method: 'GET', path: '/users/:id/', envelope: { code: 4002, status: 'error' } });
  await form.open();
  await form.nameLine.click();
  await expect(page.getByTestId('load-failed')).toContainText('Цей обліковий запис заблоковано');
  await form.button('Вийти з профілю').click();
  await form.button('Відміна').click();

  await shop.removeRules();
  await form.button('Ще раз').click();
  await form.expectShown({ Прізвище: 'Коваленко' });
});

test('after signing out in the profile form, a save that is still running leaves no data behind', async ({
  form,
  phone,
  page,
}) => {
  await form.openForm();
  await form.row('Вийти з профілю').click();
  await form.button('Відміна').click();
  await form.choose('Одяг', 'XL');
  const save = await holdAnswer(page, 'POST', /\/users\/\d+\//);
  await form.saveButton.click();
  await save.isMade;
  await form.row('Вийти з профілю').click();
  await form.button('OK').click();
  await expectScreen(page, 'main');

  await save.deliver();
  await phone.letAppAct();
  await expectNoToast(form.toasts);
  expect(await readKept(page, 'PREFERRED_CLOTHES_SIZE')).toBeNull();
  await form.visit();
  await expect(page.getByRole('heading', { name: 'Вхід/Авторизація' })).toBeVisible();
});
