import { expect, type Page } from '@playwright/test';
import type { TabName } from '../../source/routing/tabs.constants';
import { placeOf } from './phone';
import type { Shop } from './shop';

type Route = { name: string; params?: object };
type Drawn = { props: { route?: Route; children?: Drawn } };

/**
 * The topmost route with its parameters; undefined while a gate, such as the error screen, replaces all screens, or
 * while the screen's code is loading.
 */
export const readScreen = (page: Page) =>
  page.evaluate(() => {
    const top = [...document.querySelectorAll('[data-testid^="screen-"]')].findLast((each) => each.checkVisibility());
    // If the screen is empty, its code is still loading. The screen doesn't count yet, because it can't react to the
    // back key, for example.
    if (!top?.firstElementChild) return;
    // The page doesn't show all parameters, so this reads the props that React stores on the element.
    const props = Object.entries(top).find(([key]) => key.startsWith('__reactProps'))?.[1];
    let drawn: Drawn | undefined = props && { props };
    while (drawn && !drawn.props?.route) drawn = drawn.props?.children;
    return drawn?.props.route;
  });

/** Waits until this route is on top, with at least these parameters. */
export const expectScreen = (page: Page, name: string, params?: object) =>
  expect.poll(() => readScreen(page)).toMatchObject({ name, ...(params && { params }) });

/** Waits until this route is on top, and returns its parameters. */
export async function readRouteParams(page: Page, name: string) {
  await expectScreen(page, name);
  return (await readScreen(page))?.params ?? {};
}

export const findTab = (page: Page, tab: TabName) => page.getByTestId(`tab-${tab}`);
export const findBadge = (page: Page, tab: TabName) => findTab(page, tab).getByTestId('tab-badge');

/** All messages that the app has sent to the log, as one string. */
export const readLog = async (shop: Shop) => (await shop.log()).map(({ message }) => message).join('\n');

/** The value that the phone stores under a key. */
export const readKept = (page: Page, key: string) =>
  page.evaluate((key) => JSON.parse(localStorage.getItem(key) ?? 'null') as unknown, placeOf(key));
