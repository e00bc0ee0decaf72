import { describe, expect, it, vi } from 'vitest';
import { z } from 'zod';
import { customerA, openTestShop } from '../../../test-support/test-shop';
import { setAppState } from '../../platform/device/app-state.web';
import { i18n } from '../languages/messages';
import type texts from '../languages/messages.uk.json';
import { createSettingsStore } from '../settings/settings.provider';
import { getAsyncStorageData } from '../storage/storage';
import { createToasterStore } from '../toaster/toaster.provider';
import { AbortError, isAborted, unknownToError } from './errors';
import { logger } from './logger';

const { shop, kept, startApp, readLog } = await openTestShop();

const olena = { name: 'Олена', phone: '+380501234567', email: 'olena@example.com', address: 'вул. Садова' };
const said = Object.values(olena).join(' ');

// The last two columns of `failures` are the id of the message for the customer, and the text that identifies the cause
// in the log.
type Rule = Parameters<typeof shop.rule>[0];

const failures: [string, Omit<Rule, 'path'>, keyof typeof texts, string][] = [
  ['a missing connection', { cut: true }, 'Ra5T6X', '"code":5000'],
  ["a gateway's HTML page", { status: 502, contentType: 'text/html', body: `<p>${said}</p>` }, 'MmjsQA', '"code":502'],
  ['broken JSON', { body: `{"name": ${said}` }, 'MmjsQA', '"code":500'],
  ['a known error code', { envelope: { code: 4003, status: 'error', data: olena } }, 'wskUSw', '"code":4003'],
  ['an unknown error code', { envelope: { code: 4999, status: 'error', data: said } }, 'MmjsQA', '"code":4999'],
  ['data that does not match the schema', { data: { monobank: said } }, 'ahVDpX', 'monobank'],
  ['an ended session', { envelope: { code: 401, status: 'error', data: customerA } }, 'MmjsQA', '"code":401'],
];

describe.each(['ua', 'ru'] as const)('in the language "%s"', (language) => {
  it.each(failures)('%s leads to a readable toast, and the log names the operation', async (_name, rule, id, cause) => {
    const { getSettings } = createSettingsStore(startApp({ language, session: customerA })).getState();
    const toaster = createToasterStore();
    await shop.rule({ path: '/configuration/buttons/', ...rule });

    await getSettings().catch(toaster.getState().bug);

    expect(toaster.getState().messages).toMatchObject([{ message: i18n._(id) }]);
    expect(i18n._(id)).not.toMatch(/[a-z{/]/i);
    const record = (await readLog()).find(({ message }) => message.includes('"scope":"BUG"'));
    expect(record?.message).toContain('SettingsProvider [getSettings.method]');
    expect(record?.message).toContain(cause);
  });
});

it.each(failures)('after %s, the log names the request but contains no private data', async (_name, rule) => {
  const { api, handleErrorWithMessages } = startApp({ session: customerA });
  const { bug } = createToasterStore().getState();
  await shop.rule({ path: '/visitors/:phone/', ...rule });
  if ('data' in rule) await shop.rule({ path: '/visitors/:phone/', envelope: { status: 'ok', data: olena } });
  kept.set('orderFormData', said);

  await getAsyncStorageData('orderFormData');
  const address = ['/visitors/:phone/', olena, { ...olena, token: customerA.token }] as const;
  await api(address, { method: 'POST', body: olena }, z.object({ name: z.number() }))
    .catch((error) => {
      logger.warn(unknownToError(error).setScope('saveVisitor', olena));
      handleErrorWithMessages(error, () => ({}));
    })
    .catch(bug);

  const log = JSON.stringify(await readLog());
  expect(log).toContain('/visitors/:phone/');
  for (const secret of [customerA.token, 'Олена', '501234567', 'olena', 'Садова']) {
    expect(log).not.toContain(secret);
    expect(log).not.toContain(encodeURIComponent(secret));
  }
});

it('a server operation rejects with a NetworkError only if repeated attempts to load its code fail', async () => {
  const { loadMethod } = startApp();
  const lose = () => Promise.reject(new Error('No script at http://shop'));
  const load = vi.fn(async () => ({ default: async () => 'done' })).mockImplementationOnce(lose);
  await expect(loadMethod(load, null)()).resolves.toBe('done');

  const operation = loadMethod<null, [], void>(lose, null);
  await expect(operation()).rejects.toMatchObject({ name: 'NetworkError', message: i18n._('Ra5T6X') });
});

it('an answer with invalid data leads to a readable toast, even if `api` is called directly', async () => {
  const toaster = createToasterStore();
  await startApp().api('/configuration/version/', {}, z.string()).catch(toaster.getState().bug);
  expect(toaster.getState().messages).toMatchObject([{ message: i18n._('ahVDpX') }]);
});

it('an aborted server operation leads to neither a toast nor a log record', async () => {
  const { loadMethod, handleErrorWithMessages } = startApp();
  const toaster = createToasterStore();
  const abort = async () => handleErrorWithMessages(unknownToError(new AbortError('left')), () => ({}));

  const error = await loadMethod(async () => ({ default: abort }), null)().catch((error) => error);
  toaster.getState().bug(error);

  expect(isAborted(error)).toBe(true);
  expect(toaster.getState().messages).toEqual([]);
  expect(await readLog()).toEqual([]);
});

describe('log records', () => {
  it.each([
    [undefined, 'production'],
    ['"stage"', 'staging'],
    ['"dev"', 'development'],
    ['not JSON', 'production'],
  ])('if the stored environment is %s, a log record names "%s" and is sent without a token', async (stored, env) => {
    startApp({ session: customerA });
    if (stored) kept.set('env', stored);
    logger.info('opened', null);

    expect(await readLog()).toMatchObject([
      { message: 'opened, DATA: data is empty', level_name: 'INFO', channel: 'app', context: { job: 'app', env } },
    ]);
    const [call] = await shop.calls();
    expect(Object.keys(call!.query)).toEqual(['version']);
    expect(call!.headers.authorization).toBeUndefined();
  });

  it('a log record is dropped while the app is in the background', async () => {
    setAppState('background');
    logger.error('unseen');
    setAppState('active');
    expect(await readLog()).toEqual([]);
  });
});
