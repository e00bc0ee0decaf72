import { i18n } from '../languages/messages';
import { NetworkError } from './errors';

/** Returns the error, with the customer's message, for a task that has timed out or that the app itself has aborted. */
export const createLostConnection = () => new NetworkError(i18n._('Ra5T6X')); // Упс, здається, зʼєднання з інтернетом відсутнє!…
