import { i18n } from '../languages/messages';
import { NetworkError } from './errors';

/**
 * Creates the error for a task that has timed out or that the app itself has aborted. Its message tells the customer
 * that there seems to be no connection.
 */
export const createLostConnection = () => new NetworkError(i18n._('Ra5T6X')); // Упс, здається, зʼєднання з інтернетом відсутнє!…
