import type { Page } from '@playwright/test';
import type { Shop } from './shop';

/** What `window.phone` of the page takes, by name. */
type Question = 'googleSignIn' | 'botCheck' | 'cameraPermission' | 'notificationPermission' | 'share' | 'openAddress';
type PhoneRecord = { kind: string; name: string; data: unknown };

/** The phone that runs the app: a page of a phone's size, steered through `window.phone`. */
export class Phone {
  constructor(
    readonly page: Page,
    private readonly shop: Shop,
  ) {}

  /** Lays values into the phone's storage, as the app itself writes them. Before `open`. */
  async keep(values: Record<string, unknown>) {
    const context = this.page.context();
    const { cookies, origins } = await context.storageState();
    const kept = origins.find(({ origin }) => origin === this.shop.url)?.localStorage ?? [];
    const added = Object.entries(values).map(([name, value]) => ({ name, value: JSON.stringify(value) }));
    const localStorage = [...kept.filter(({ name }) => !(name in values)), ...added];
    await context.setStorageState({ cookies, origins: [{ origin: this.shop.url, localStorage }] });
  }

  /** Starts the app, by a link if one is given. Opened again, it is an app started anew on the same phone. */
  async open({ link, gallery }: { link?: string; gallery?: boolean } = {}) {
    const address = new URL(this.shop.url);
    if (link) address.searchParams.set('link', link);
    if (gallery) address.searchParams.set('gallery', '');
    await this.page.goto(address.href);
  }

  openLink = (url: string) => this.steer('openLink', url);
  receivePush = (payload: unknown) => this.steer('receivePush', payload);
  pressNotification = (payload: unknown) => this.steer('pressNotification', payload);
  setAppState = (state: 'active' | 'background') => this.steer('setAppState', state);
  pressBack = () => this.steer('pressBack');
  scan = (code: string) => this.steer('scan', code);
  /** What the next question of this name gives. */
  answer = (name: Question, outcome: unknown) => this.steer('answer', name, outcome);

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

type Steered = { phone: { records: PhoneRecord[] } & Record<string, (...given: unknown[]) => unknown> };
