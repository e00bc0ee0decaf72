import { beforeEach, expect, it, vi } from 'vitest';
import { links } from '../../platform/links/links';
import { linkToPhone } from './link-to-phone';

const open = vi.spyOn(links, 'open');
const canOpen = vi.spyOn(links, 'canOpen');
const warn = vi.fn();

beforeEach(() => {
  vi.clearAllMocks();
  open.mockResolvedValue();
});

it('dials the digits of a number', async () => {
  canOpen.mockResolvedValue(true);
  await linkToPhone('+38 (044) 000-11-22', warn);
  expect(open).toHaveBeenCalledWith('tel:+380440001122');
  expect(warn).not.toHaveBeenCalled();
});

it("does nothing on a device that can't make calls", async () => {
  canOpen.mockResolvedValue(false);
  await linkToPhone('0 800 500 700', warn);
  expect(open).not.toHaveBeenCalled();
  expect(warn).not.toHaveBeenCalled();
});

it('gives the customer the number when the dialler fails', async () => {
  canOpen.mockRejectedValue(new Error('No dialler'));
  await linkToPhone('0 800 500 700', warn);
  expect(warn).toHaveBeenCalledWith('Не вдалося зателефонувати за номером: 0 800 500 700.');
});
