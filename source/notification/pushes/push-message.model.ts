import { z } from 'zod';

/** The one form of a push inside the app. What the push does not tell is empty. */
export type PushMessage = {
  title: string;
  body: string;
  /** Opened by a tap. */
  url: string;
  /** The chain's id of the notification, or else the messaging service's id of the message. */
  notificationId: string;
  /** By this the marketing service counts openings and taps. */
  interactionId: string;
  /** The marketing service's address that counts a followed link. */
  clickRequestUrl: string | null;
};

// One field that makes no sense does not cost the customer the others.
const text = z.string().optional().catch(undefined);
const record = <Shape extends z.ZodRawShape>(shape: Shape) => z.object(shape).optional().catch(undefined);

const texts = { title: text, body: text };
const link = { url: text, notificationId: text };
const marketing = { es_title: text, es_content: text, es_link_raw: text, es_link: text, es_interaction_id: text };

/** The messaging service carries nothing but texts. */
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

/** The marketing service, the messaging service and the phone's own notifications each have a form of their own. */
export function normalizePushPayload(payload: unknown): PushMessage {
  const { notification, data, ...top } = payloadSchema.parse(payload) ?? {};
  const custom = data?.custom_notification;
  return {
    title: notification?.title || custom?.title || data?.es_title || top.es_title || '',
    body: notification?.body || custom?.body || data?.es_content || top.es_content || '',
    url: data?.url || custom?.data?.url || data?.es_link_raw || top.es_link_raw || '',
    notificationId: data?.notificationId || custom?.data?.notificationId || top['gcm.message_id'] || '',
    // Here an empty text is an answer: "count nothing".
    interactionId: data?.es_interaction_id ?? top.es_interaction_id ?? '',
    clickRequestUrl: data?.es_link ?? top.es_link ?? null,
  };
}
