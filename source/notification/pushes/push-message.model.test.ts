import { expect, it } from 'vitest';
import { normalizePushPayload } from './push-message.model';

const nothing = { title: '', body: '', url: '', notificationId: '', interactionId: '', clickRequestUrl: null };
const marketing = { es_title: 'T', es_content: 'B', es_link_raw: '/u', es_interaction_id: 'I', es_link: 'http://c' };
const message = { title: 'T', body: 'B', url: '/u', interactionId: 'I', clickRequestUrl: 'http://c' };
const custom = { title: 'T2', body: 'B2', data: { url: '/u2', notificationId: '2' } };

it.each([
  ['a push from the marketing service', { ...marketing, 'gcm.message_id': 'M' }, { ...message, notificationId: 'M' }],
  ['a pressed notification', { data: marketing }, message],
  [
    "the chain's own texts rather than the marketing service's",
    { 'gcm.message_id': 'M', data: { ...marketing, custom_notification: custom } },
    { ...message, title: 'T2', body: 'B2', url: '/u2', notificationId: '2' },
  ],
  [
    "the chain's own texts from JSON, as a phone receives them",
    { notification: { title: null, body: null }, data: { custom_notification: JSON.stringify(custom) } },
    { title: 'T2', body: 'B2', url: '/u2', notificationId: '2' },
  ],
  [
    "the marketing service's texts if the chain's own are invalid JSON",
    { data: { ...marketing, custom_notification: '{' } },
    message,
  ],
  [
    'the fields of the messaging service rather than any others',
    {
      notification: { title: 'T1', body: 'B1' },
      data: { url: '/u1', notificationId: '1', custom_notification: custom },
    },
    { title: 'T1', body: 'B1', url: '/u1', notificationId: '1' },
  ],
  [
    'a fallback for an empty title or URL, but not for an empty interaction id or click URL',
    { ...marketing, notification: { title: '' }, data: { url: '', es_interaction_id: '', es_link: '' } },
    { ...message, interactionId: '', clickRequestUrl: '' },
  ],
  [
    'the other fields of a push if some are invalid',
    { ...marketing, notification: 7, data: { url: {}, es_link: null } },
    message,
  ],
  ['an unknown payload as an empty push', 'nonsense', {}],
])('reads %s', (_name, payload, fields) => {
  expect(normalizePushPayload(payload)).toEqual({ ...nothing, ...fields });
});
