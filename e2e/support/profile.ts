import { customer } from './checkout';
import type { Phone } from './phone';
import { findTab } from './screens';
import type { Shop } from './shop';
import { expect } from './test';

/** The tab with the customer's club card, and with all that is his own below it. */
export class ProfilePage {
  readonly page;
  /** With the summary of the bonuses as its first page, and the card as its second. */
  readonly pager;
  readonly card;
  readonly arrow;
  readonly bonuses;
  readonly barcode;
  /** All that scrolls under the header. */
  readonly scroller;
  readonly orders;
  readonly toasts;

  constructor(
    readonly phone: Phone,
    readonly shop: Shop,
  ) {
    this.page = phone.page;
    const screen = this.page.getByTestId('screen-profile');
    this.pager = screen.getByTestId('card-pager');
    this.card = screen.getByTestId('club-card');
    this.arrow = screen.getByTestId('pager-arrow');
    this.bonuses = screen.getByTestId('bonus-summary');
    this.barcode = screen.getByTestId('card-barcode');
    this.scroller = screen.getByTestId('profile');
    this.orders = screen.getByTestId('order-row');
    this.toasts = this.page.getByRole('alert');
  }

  /** Starts the app, for customer A unless another is kept, and opens the tab. */
  async open(kept: Record<string, unknown> = {}) {
    await this.phone.keep({ ...customer, ...kept });
    await this.phone.open();
    await this.visit();
  }
  visit = () => findTab(this.page, 'profileTab').click();

  /** The customer looks elsewhere and comes back, which renews all that is shown. */
  async returnToApp() {
    const renewal = this.page.waitForRequest(/\/orders-service\/\?/);
    await this.phone.setAppState('background');
    await this.phone.setAppState('active');
    await renewal;
    await this.phone.waitForQuiet();
  }

  tab = (name: string) => this.page.getByRole('tab', { name });
  button = (name: string | RegExp) => this.page.getByRole('button', { name, exact: true });

  /** Shows the customer's own promocodes, and gives the button that takes this one to the cart. */
  async findPromocode(promocode: string) {
    await this.visit();
    await this.tab('Промокоди').click();
    const button = this.page.getByTestId('personal-promocode').filter({ hasText: promocode }).getByRole('button');
    await expect(button).toBeVisible();
    return button;
  }

  /** The barcode can be held to the till's scanner. */
  expectBarcode = () => expect(this.barcode).toBeInViewport({ ratio: 1 });
  async expectBonuses() {
    await expect(this.bonuses).toBeInViewport({ ratio: 1 });
    await expect(this.barcode).not.toBeInViewport();
  }
}
