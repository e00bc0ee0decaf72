import { mobileVersionsSchema, settingsSchema } from '../../source/core/settings/settings.schema';
import { route } from '../call';

export const startRoutes = [
  route('GET /configuration/version/', mobileVersionsSchema, ({ shop }) => shop.data.versions),
  route('GET /configuration/buttons/', settingsSchema, ({ shop }) => shop.data.settings),

  // These calls have no effect, but the journal of requests (`/__journal`) records their data.
  route('POST /logs/getaway/', null, () => {}),
  route('POST /statistics-service/user-timing/', null, () => {}),
];
