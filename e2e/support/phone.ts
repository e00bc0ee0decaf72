import type { Disposable, Page } from '@playwright/test';
import type { PhoneAnswers, PhoneRecord } from '../../source/platform/page/phone-records';
import { PROTECTED } from '../../source/platform/storage/protected-storage.web';
import { phoneBrowser } from '../../playwright.config';
import type { Shop } from './shop';

type Answers = { [Name in keyof PhoneAnswers]?: PhoneAnswers[Name] | { error: string } };
type Start = { link?: string; press?: object; gallery?: boolean | string; answers?: Answers };

const today = () => new Date().toLocaleDateString('en', { day: 'numeric', timeZone: phoneBrowser.timezoneId });

/** What the phone keeps once the cart has reminded of an unpaid order today: it would lie over the cart. */
export const reminded = () => ({ LAST_DATE_TO_SHOW_UNPAID_ORDERS: today() });

/** The page that the app opens in the browser, once this tap has led to it. */
export const findPopup = async (page: Page, tap: Promise<void>) =>
  (await Promise.all([page.waitForEvent('popup'), tap]))[0];

/** Where the page keeps a value: tokens have a place of their own. */
export const placeOf = (key: string) => (/^(PHPSESSID|USER_TEMP_\w+)$/.test(key) ? PROTECTED + key : key);

/** The phone that runs the app: a page of a phone's size, steered through `window.phone`. */
export class Phone {
  /** What runs in the page before the app at the next start alone. */
  private readonly prepared: Disposable[] = [];

  constructor(
    readonly page: Page,
    private readonly shop: Shop,
  ) {}

  /** Lays values into the phone's storage, as the app itself writes them. They are there from the next `open` on. */
  async keep(values: Record<string, unknown>) {
    const places = Object.entries(values).map(([key, value]) => [placeOf(key), JSON.stringify(value)]);
    this.prepared.push(await this.page.addInitScript(layDown, Object.fromEntries(places)));
  }

  /**
   * Starts the app, by a link or by a press on a notification if one is given, or the gallery, at a page if one is
   * named. `answers` are for what the app asks as it starts. Opened again, it is an app started anew on the same phone.
   */
  async open({ link, press, gallery, answers }: Start = {}) {
    const address = new URL(this.shop.url);
    if (link) address.searchParams.set('link', link);
    if (press) address.searchParams.set('press', JSON.stringify(press));
    if (gallery) address.searchParams.set('gallery', gallery === true ? '' : gallery);
    if (answers) this.prepared.push(await this.page.addInitScript(answerAtOnce, answers));
    await this.page.goto(address.href);
    for (const script of this.prepared.splice(0)) await script.dispose();
  }

  /** Gives the app room to do something by itself. Counted in frames, so that a busy machine gets more of it. */
  letAppAct = () =>
    this.page.evaluate(async () => {
      for (let frame = 0; frame < 30; frame++) await new Promise(requestAnimationFrame);
    });

  /** Ends when the app asks the shop for nothing more. The browser's "networkidle" comes only once after a start. */
  async waitForQuiet() {
    const countCalls = async () => (await this.shop.calls()).length;
    let before: number;
    let now = await countCalls();
    do {
      before = now;
      await this.letAppAct();
      now = await countCalls();
    } while (now !== before);
  }

  openLink = (url: string) => this.steer('openLink', url);
  receivePush = (payload: unknown) => this.steer('receivePush', payload);
  pressNotification = (payload: unknown) => this.steer('pressNotification', payload);
  setAppState = (state: 'active' | 'background') => this.steer('setAppState', state);
  /**
   * The customer is away for so long, and his phone asleep: its clock goes on, but the app's timers and the engine's own
   * measure stand still. The page needs a clock of its own from its start (`clock.install`).
   */
  async leaveFor(milliseconds: number) {
    await this.setAppState('background');
    await this.page.clock.setSystemTime((await this.page.evaluate(() => Date.now())) + milliseconds);
    await this.setAppState('active');
  }
  /** The shop ends the session, and the app learns of it as it comes to the front again. */
  async endSession() {
    await this.shop.rule({ path: '/configuration/buttons/', times: 1, envelope: { code: 401, status: 'error' } });
    await this.setAppState('background');
    await this.setAppState('active');
  }
  /** Back to the app from the browser that it has opened: behind another tab the app would hardly be drawn. */
  async leaveBrowser() {
    const context = this.page.context();
    if (context.pages().length === 1) await context.waitForEvent('page');
    for (const tab of context.pages()) if (tab !== this.page) await tab.close();
  }
  pressBack = () => this.steer('pressBack');
  scan = (code: string) => this.steer('scan', code);
  /** What the next question of this name gives. */
  answer = <Name extends keyof Answers>(name: Name, outcome: Answers[Name]) => this.steer('answer', name, outcome);

  /** What the app has told the phone, oldest first; by kind ("analytics", "share" …) if one is given. */
  async records(kind?: string): Promise<PhoneRecord[]> {
    await this.isReady();
    const records = await this.page.evaluate(() => (window as unknown as Steered).phone.records);
    return records.filter((record) => !kind || record.kind === kind);
  }

  private async steer(name: string, ...given: unknown[]) {
    await this.isReady();
    await this.page.evaluate(([name, given]) => (window as unknown as Steered).phone[name]!(...given), [
      name,
      given,
    ] as const);
  }

  private isReady = () => this.page.waitForFunction(() => 'phone' in window);
}

/** Runs in each frame of the page, also where there is no storage. */
function layDown(values: Record<string, string>) {
  try {
    for (const [place, value] of Object.entries(values)) localStorage[place] = value;
  } catch {}
}

/** Runs in the page before the app, and lays the answers down the moment that the phone is there. */
function answerAtOnce(answers: Answers) {
  Object.defineProperty(window, 'phone', {
    configurable: true,
    set(phone: Steered['phone']) {
      Object.defineProperty(window, 'phone', { value: phone });
      for (const [name, outcome] of Object.entries(answers)) phone.answer!(name, outcome);
    },
  });
}

type Steered = { phone: { records: PhoneRecord[] } & Record<string, (...given: unknown[]) => unknown> };
