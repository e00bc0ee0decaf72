import { expect, it } from 'vitest';
import { stubStorage } from '../../../test-support/test-goods';
import { PREFERRED_SHOES_SIZE_KEY as SHOES } from './preferences.constants';
import { claimSizes, keepPreferredSize, readOwnSize } from './preferred-sizes';

const [olena, taras] = [101, 102];
const readBoth = () => Promise.all([olena, taras].map((customerId) => readOwnSize(SHOES, customerId)));

it("a size counts for the customer who has chosen it, and a guest's for the next who signs in", async () => {
  stubStorage();
  await keepPreferredSize(SHOES, '25', olena);
  await claimSizes(taras);
  expect(await readBoth()).toEqual(['25', undefined]);

  await keepPreferredSize(SHOES, '27', undefined);
  expect(await readBoth()).toEqual(['27', '27']);
  await claimSizes(taras);
  expect(await readBoth()).toEqual([undefined, '27']);
});

it('one that an earlier app has kept counts for whoever is signed in now', async () => {
  stubStorage().storage.setItem(SHOES, '"26"');
  await claimSizes(olena);
  expect(await readBoth()).toEqual(['26', undefined]);
});
