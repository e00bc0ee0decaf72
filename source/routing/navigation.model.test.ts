import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { stubStorage } from '../../test-support/test-goods';
import { i18n } from '../core/languages/messages';
import { Navigation } from './navigation.model';
import { createScreenNavigation } from './route-actions';

const container = {
  dispatch: vi.fn(),
  goBack: vi.fn(),
  canGoBack: () => true,
  isFocused: () => true,
  getCurrentRoute: (): { name: string; params: object } | undefined => undefined,
  getRootState: () => ({ key: 'root', index: 1 }),
};
const actions = () =>
  container.dispatch.mock.calls.map(([{ type, payload }]) => `${type} ${payload?.name ?? ''}`.trim());

const screen = vi.fn();
Navigation.setRoutes({
  brandsScreen: { tab: 'catalogTab', screen },
  settingsScreen: { presentation: 'card', screen },
  paySuccess: { presentation: 'card', screen },
  product: { presentation: 'card', screen, isSame: (open, next) => open.unique === next.unique },
});

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  Navigation.setTopLevelNavigator(container as never);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('resets the navigation immediately, but opens new screens in sequence half a second later', () => {
  Navigation.resetAndNavigate('createOrder');
  Navigation.resetAuthAndNavigate('settingsScreen');
  Navigation.resetRoutes([]);
  vi.advanceTimersByTime(499);
  expect(actions()).toEqual(['RESET']);

  vi.advanceTimersByTime(1);
  expect(container.dispatch.mock.calls.slice(1).map(([{ payload }]) => payload)).toMatchObject([
    { name: 'createOrder', params: { launchAppOutsideFrom: 'notification' } },
    { name: 'authorizationModalScreen', params: { navigateAfterLogin: { screen: 'settingsScreen' } } },
  ]);
});

it('drops a link and returns false if a gate, such as the error screen, appears before the link opens', async () => {
  const isOpened = Navigation.navigateByURL('/brands/', i18n);
  Navigation.setTopLevelNavigator(null);
  vi.advanceTimersByTime(500);
  expect([await isOpened, actions()]).toEqual([false, []]);
});

it.each([
  ['push', 'catalogTab', 'brandsScreen', 'PUSH brandsScreen'],
  ['push', 'catalogTab', 'settingsScreen', 'PUSH settingsScreen'],
  ['push', 'indexTab', 'brandsScreen', 'NAVIGATE Home'],
  ['replace', 'catalogTab', 'brandsScreen', 'REPLACE brandsScreen'],
  ['replace', undefined, 'settingsScreen', 'REPLACE settingsScreen'],
  ['replace', undefined, 'brandsScreen', 'NAVIGATE Home'],
] as const)('%s from a screen (tab: %s) to %s dispatches %s', (way, tab, name, action) => {
  createScreenNavigation(() => container, tab)[way](name);
  expect(actions()).toEqual([action]);
});

it('pushOnce opens nothing if another screen already covers this one', () => {
  const isFocused = vi.fn(() => true);
  const { pushOnce } = createScreenNavigation(() => ({ ...container, isFocused }));
  pushOnce('settingsScreen');
  isFocused.mockReturnValue(false);
  pushOnce('settingsScreen');
  expect(actions()).toEqual(['PUSH settingsScreen']);
});

it('a gate, such as the error screen, delays openOver(), but cancels an earlier navigate()', () => {
  Navigation.navigate('settingsScreen');
  Navigation.setTopLevelNavigator(null);
  Navigation.openOver('brandsScreen', 'settingsScreen');
  vi.advanceTimersByTime(500);
  expect(actions()).toEqual([]);

  Navigation.setTopLevelNavigator(container as never);
  vi.advanceTimersByTime(500);
  expect(actions()).toEqual(['POP_TO_TOP', 'NAVIGATE Home', 'NAVIGATE settingsScreen']);
});

it('opens a different product over the current one, but does not open the same product again', () => {
  const current = vi.spyOn(container, 'getCurrentRoute').mockReturnValue({ name: 'product', params: { unique: 'a' } });
  const { navigate } = createScreenNavigation(() => container, undefined, container.getCurrentRoute);
  navigate('product', { unique: 'a' });
  navigate('product', { unique: 'b' });
  expect(actions()).toEqual(['NAVIGATE product', 'PUSH product']);
  current.mockRestore();
});

it("a payment's thank-you screen reopens after a gate, such as the error screen, but not in a new window", async () => {
  stubStorage();
  const openScreens = async () => {
    container.dispatch.mockClear();
    Navigation.setTopLevelNavigator(container as never);
    await vi.advanceTimersByTimeAsync(500);
    return actions();
  };
  const endWindow = Navigation.beginWindow();
  Navigation.followOutsideLink({ link: '/ua/?paySuccess=true&orderId=12&phone=%2B380501234567' }, i18n);
  expect(await openScreens()).toContain('NAVIGATE paySuccess');
  Navigation.setTopLevelNavigator(null);
  expect(await openScreens()).toContain('NAVIGATE paySuccess');

  endWindow();
  Navigation.beginWindow();
  expect(await openScreens()).toEqual([]);
  // Android may end the first window only after the second has opened. The second window then keeps its screens.
  endWindow();
  expect(Navigation.getNavigator()).toBe(container);
});
