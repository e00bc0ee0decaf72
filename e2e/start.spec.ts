import { expect, test } from './support/test';

test('the app draws its tabs', async ({ phone, page }) => {
  await phone.open();
  await expect(page.getByRole('tab')).toHaveText(['Головна', 'Обране', 'Каталог', 'Кошик', 'Ще']);
});
