import { expect, type Page } from '@playwright/test';
import type { Phone } from './phone';
import type { Shop } from './shop';

/** The visible search screen. */
export class SearchPage {
  private readonly page: Page;

  constructor(
    private readonly phone: Phone,
    private readonly shop: Shop,
  ) {
    this.page = phone.page;
  }

  /** Starts the app and opens the search from the home screen. */
  async open() {
    await this.phone.open();
    await this.tapSearchButton();
  }

  /** Opens the search and waits until the keyboard is open. */
  async tapSearchButton() {
    await this.find('search-button').click();
    await expect(this.input).toBeFocused();
  }

  /** Types letter by letter, without pauses even on a busy machine. */
  async type(text: string) {
    await this.input.focus();
    await this.input.evaluate((_, text) => {
      for (const letter of text) document.execCommand('insertText', false, letter);
    }, text);
  }

  async submit(text?: string) {
    if (text !== undefined) await this.input.fill(text);
    await this.input.press('Enter');
  }

  /** The requests of all searches so far. Each search sends four. */
  calls = () => this.shop.calls(/\/search-service\/|\/filters-service\//);
  goodsCalls = async () => (await this.shop.calls('GET /filters-service/')).map(({ query }) => query);

  find = (testId: string) => this.page.getByTestId(testId).filter({ visible: true });
  rows = (section: string) => this.find(section).getByTestId('search-row');
  button = (name: string) => this.page.getByRole('button', { name, exact: true });
  heading = (name: string) => this.page.getByRole('heading', { name, exact: true });

  get input() {
    return this.find('search-input');
  }
  get cards() {
    return this.find('product-card');
  }
  get toasts() {
    return this.page.getByRole('alert');
  }
  get notFound() {
    return this.page.getByText('Нічого не знайдено');
  }
}
