import { expect, type Page } from '@playwright/test';
import type { Phone } from './phone';

/** The gallery's page "Shop data". */
export class ShopDataPage {
  private readonly page: Page;

  constructor(private readonly phone: Phone) {
    this.page = phone.page;
  }

  /** Starts the app, or starts it anew, and waits for all that the page loads by itself. */
  async open() {
    await this.phone.open({ gallery: 'shop-data' });
    await expect(this.fact('shown')).toHaveText('30');
    for (const name of ['favourites', 'last viewed']) await expect(this.fact(name)).not.toHaveText('…');
    for (const name of ['sections', 'brands', 'product types', 'sizes', 'shops'])
      await expect(this.fact(name)).toHaveText(/^[1-9]/);
  }

  async showSpecialGoods() {
    await this.press('Special goods');
    await expect(this.row('trash')).toBeVisible();
  }

  async select(query: string, button = 'Show') {
    await this.page.getByRole('textbox', { name: 'Selection' }).fill(query);
    await this.press(button);
  }

  async ask(button: string, value: string) {
    await this.page.getByRole('textbox', { name: 'Slug' }).fill(value);
    await this.press(button);
  }

  /** Signs out, which closes every screen, and comes back to the page. */
  async signOut() {
    await this.press('Guest');
    await this.press('OK');
    await this.visit();
  }

  /** Opens the page over the app as it is. */
  visit = () => this.phone.visitGallery('shop-data');
  press = (name: string) => this.page.getByRole('button', { name, exact: true }).click();
  fact = (name: string) => this.page.getByTestId(name);
  row = (slug: string) => this.page.getByTestId(`row-${slug}`);
  heart = (slug: string) => this.row(slug).getByTestId('heart');
  slugs = () => this.page.getByTestId('row-slug');
  toast = (text: string) => this.page.getByRole('alert').filter({ hasText: text }).first();
}
