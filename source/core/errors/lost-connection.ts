import { i18n } from '../languages/messages';
import { NetworkError } from './errors';

/** For what the app itself gives up, as the customer reads it. */
export const createLostConnection = () => new NetworkError(i18n._('Ra5T6X')); // Упс, здається, зʼєднання з інтернетом відсутнє!…
