import { expect, it } from 'vitest';
import { testUser } from '../../../test-support/test-user';
import { findEmptyField, isHolderUpToDate, trimNames } from './club-card-form.model';

const holder = { surname: 'Коваленко', name: 'Олена', birthday: '14.05.1990' };

it.each([
  [{}, null],
  [{ surname: '', name: '', birthday: '' }, 'surname'],
  [{ surname: ' ' }, 'surname'],
  [{ name: '', birthday: '' }, 'name'],
  [{ birthday: '' }, 'birthday'],
])('finds the first empty field in %j: %s', (fields, emptyField) => {
  expect(findEmptyField(trimNames({ ...holder, ...fields }))).toBe(emptyField);
});

it.each([
  ['the same data as in the profile', {}, true],
  ['another name', { name: 'Ольга' }, false],
  ['a profile without a birthday', { birthday: null }, false],
  ['a customer without a card', { card: '' }, false],
])('knows whether the form has anything new to send: %s', (_, fields, isUpToDate) => {
  expect(isHolderUpToDate(holder, testUser(101, { ...holder, card: '29', ...fields }))).toBe(isUpToDate);
});
