import { expect, it } from 'vitest';
import { normalizePushPayload } from './push-message.model';

const nothing = { title: '', body: '', url: '', notificationId: '', interactionId: '', clickRequestUrl: null };
const marketing = { es_title: 'T', es_content: 'B', es_link_raw: '/u', es_interaction_id: 'I', es_link: 'http://c' };
const message = { title: 'T', body: 'B', url: '/u', interactionId: 'I', clickRequestUrl: 'http://c' };
const custom = { title: 'T2', body: 'B2', data: { url: '/u2', notificationId: '2' } };

it.each([
  ['the marketing service', { ...marketing, 'gcm.message_id': 'M' }, { ...message, notificationId: 'M' }],
  ['a pressed notification', { data: marketing }, message],
  [
    "the chain's own texts before the marketing service's",
    { 'gcm.message_id': 'M', data: { ...marketing, custom_notification: custom } },
    { ...message, title: 'T2', body: 'B2', url: '/u2', notificationId: '2' },
  ],
  [
    "the chain's own texts as a phone has them",
    { notification: { title: null, body: null }, data: { custom_notification: JSON.stringify(custom) } },
    { title: 'T2', body: 'B2', url: '/u2', notificationId: '2' },
  ],
  ['past a text that is no JSON', { data: { ...marketing, custom_notification: '{' } }, message],
  [
    'the messaging service before all',
    {
      notification: { title: 'T1', body: 'B1' },
      data: { url: '/u1', notificationId: '1', custom_notification: custom },
    },
    { title: 'T1', body: 'B1', url: '/u1', notificationId: '1' },
  ],
  [
    'past an empty text or link, but not past an empty interaction',
    { ...marketing, notification: { title: '' }, data: { url: '', es_interaction_id: '', es_link: '' } },
    { ...message, interactionId: '', clickRequestUrl: '' },
  ],
  ['past fields that make no sense', { ...marketing, notification: 7, data: { url: {}, es_link: null } }, message],
  ['what is no push', 'nonsense', {}],
])('reads %s', (_name, payload, fields) => {
  expect(normalizePushPayload(payload)).toEqual({ ...nothing, ...fields });
});
