import { z } from 'zod';

/** A push in the app's own format, whichever service sent it. Missing fields are empty. */
export type PushMessage = {
  title: string;
  body: string;
  /** The link that a tap opens. */
  url: string;
  /** The notification's id on the chain's server, or else the messaging service's id of the message. */
  notificationId: string;
  /** The id by which the marketing service counts opened and tapped pushes. */
  interactionId: string;
  /** The marketing service's URL for counting a followed link. */
  clickRequestUrl: string | null;
};

// If a field is invalid, the others are still read.
const text = z.string().optional().catch(undefined);
const record = <Shape extends z.ZodRawShape>(shape: Shape) => z.object(shape).optional().catch(undefined);

const texts = { title: text, body: text };
const link = { url: text, notificationId: text };
const marketing = { es_title: text, es_content: text, es_link_raw: text, es_link: text, es_interaction_id: text };

/** Parses JSON. The messaging service transports only strings, so objects arrive as JSON. */
function readJson(value: unknown): unknown {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return undefined;
  }
}

const customNotification = z.preprocess(readJson, record({ ...texts, data: record(link) }));

const payloadSchema = record({
  ...marketing,
  'gcm.message_id': text,
  notification: record(texts),
  data: record({ ...marketing, ...link, custom_notification: customNotification }),
});

/**
 * Converts a push to the app's own format. The marketing service, the messaging service and the phone's notifications
 * each have a different format.
 */
export function normalizePushPayload(payload: unknown): PushMessage {
  const { notification, data, ...top } = payloadSchema.parse(payload) ?? {};
  const custom = data?.custom_notification;
  return {
    title: notification?.title || custom?.title || data?.es_title || top.es_title || '',
    body: notification?.body || custom?.body || data?.es_content || top.es_content || '',
    url: data?.url || custom?.data?.url || data?.es_link_raw || top.es_link_raw || '',
    notificationId: data?.notificationId || custom?.data?.notificationId || top['gcm.message_id'] || '',
    // In these two fields, an empty string is not skipped: it means "report nothing to the marketing service".
    interactionId: data?.es_interaction_id ?? top.es_interaction_id ?? '',
    clickRequestUrl: data?.es_link ?? top.es_link ?? null,
  };
}
