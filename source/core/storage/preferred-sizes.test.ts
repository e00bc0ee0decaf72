import { expect, it } from 'vitest';
import { stubStorage } from '../../../test-support/test-goods';
import { PREFERRED_SHOES_SIZE_KEY as SHOES } from './preferences.constants';
import { claimSizes, keepPreferredSize, readOwnSize } from './preferred-sizes';

const [olena, taras] = [101, 102];
const readBoth = () => Promise.all([olena, taras].map((customerId) => readOwnSize(SHOES, customerId)));

it("a size belongs to the customer who chose it, and a guest's size to the next customer who signs in", async () => {
  stubStorage();
  await keepPreferredSize(SHOES, '25', olena);
  await claimSizes(taras);
  expect(await readBoth()).toEqual(['25', undefined]);

  await keepPreferredSize(SHOES, '27', undefined);
  expect(await readBoth()).toEqual(['27', '27']);
  await claimSizes(taras);
  expect(await readBoth()).toEqual([undefined, '27']);
});

it('a size that an earlier version of the app has stored belongs to the customer who is signed in now', async () => {
  stubStorage().storage.setItem(SHOES, '"26"');
  await claimSizes(olena);
  expect(await readBoth()).toEqual(['26', undefined]);
});
