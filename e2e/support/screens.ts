import { expect, type Page } from '@playwright/test';
import type { TabName } from '../../source/routing/tabs.constants';
import { placeOf } from './phone';
import type { Shop } from './shop';

type Route = { name: string; params?: object };
type Drawn = { props: { route?: Route; children?: Drawn } };

/** The route on top, as its screen was given it; nothing while a gate stands or the screen's code is on its way. */
export const readScreen = (page: Page) =>
  page.evaluate(() => {
    const top = [...document.querySelectorAll('[data-testid^="screen-"]')].findLast((each) => each.checkVisibility());
    // An empty screen can't say yet where the back key leads.
    if (!top?.firstElementChild) return;
    // No screen shows all that it was given, so this looks at what React has put into the element.
    const props = Object.entries(top).find(([key]) => key.startsWith('__reactProps'))?.[1];
    let drawn: Drawn | undefined = props && { props };
    while (drawn && !drawn.props?.route) drawn = drawn.props?.children;
    return drawn?.props.route;
  });

/** Waits until this route is on top, with at least these parameters. */
export const expectScreen = (page: Page, name: string, params?: object) =>
  expect.poll(() => readScreen(page)).toMatchObject({ name, ...(params && { params }) });

/** Waits until this route is on top, and gives what it was handed. */
export async function readRouteParams(page: Page, name: string) {
  await expectScreen(page, name);
  return (await readScreen(page))?.params ?? {};
}

export const findTab = (page: Page, tab: TabName) => page.getByTestId(`tab-${tab}`);
export const findBadge = (page: Page, tab: TabName) => findTab(page, tab).getByTestId('tab-badge');

/** All that the log has been told, as one text. */
export const readLog = async (shop: Shop) => (await shop.log()).map(({ message }) => message).join('\n');

/** What the phone keeps under a key. */
export const readKept = (page: Page, key: string) =>
  page.evaluate((key) => JSON.parse(localStorage.getItem(key) ?? 'null') as unknown, placeOf(key));
