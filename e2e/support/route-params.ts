import type { Page } from '@playwright/test';

/** What the route on top was given, as long as the placeholder stands in for its screen. */
export const readRouteParams = async (page: Page): Promise<Record<string, unknown>> =>
  JSON.parse(await page.getByTestId('route-params').filter({ visible: true }).last().innerText());
