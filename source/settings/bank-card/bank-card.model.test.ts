import { expect, it } from 'vitest';
import { getBankCardInfo, getCardType } from './bank-card.model';

it.each([
  ['4026', 'Visa Electron'],
  ['417499', 'Visa'],
  ['417500', 'Visa Electron'],
  ['55', 'Mastercard'],
  ['56', ''],
  ['37', 'AMEX'],
  ['622125', ''],
  ['622126', 'Discover'],
  ['622925', 'Discover'],
  ['622926', ''],
  ['6445', 'Discover'],
  ['643', ''],
  ['36', 'Diners'],
  ['305', 'Diners - Carte Blanche'],
  ['3095', ''],
  ['3527', ''],
  ['3528', 'JCB'],
  ['3589', 'JCB'],
  ['3590', ''],
])('the type of a card whose number begins with %s is "%s"', (start, type) => expect(getCardType(start)).toBe(type));

it.each([
  ['4111********1111', 'Visa 41****1111'],
  ['41*****1111', 'Visa 41*****1111'],
  ['9111********1111', ' 91****1111'],
  ['', ''],
  [null, ''],
])('shows %s as "%s"', (number, text) => expect(getBankCardInfo(number)).toBe(text));
