import { mobileVersionsSchema, settingsSchema } from '../../source/core/settings/settings.schema';
import { route } from '../call';

export const startRoutes = [
  route('GET /configuration/version/', mobileVersionsSchema, ({ shop }) => shop.data.versions),
  route('GET /configuration/buttons/', settingsSchema, ({ shop }) => shop.data.settings),

  // The journal keeps what they bring.
  route('POST /logs/getaway/', null, () => {}),
  route('POST /statistics-service/user-timing/', null, () => {}),
];
