import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import { sessionSchema, type Session } from '../../source/core/session/session.schema';
import { userProfileGenderSchema } from '../../source/core/user/user.schema';
import { addUser, findEmailOwner, findPhoneOwner, getAccount, movePhone, refuseByState } from '../accounts/account';
import { findCode, sendSms, takeCode } from '../accounts/codes';
import { phoneSchema } from '../accounts/fields';
import { Refusal, route, type Call } from '../call';
import type { KeptUser } from '../seed/customers.seed';
import type { Shop } from '../shop';

const MOST_WRONG_TRIES = 3;

const phoneBodySchema = z.object({ phone: phoneSchema });
const activationSchema = z.object({ phone: phoneSchema, phoneCode: z.string(), gender: userProfileGenderSchema });
const googleSchema = z.object({ credential: z.string().min(1) });
const appleSchema = z.object({
  user: z.string().min(1),
  identityToken: z.string().min(1),
  email: z.string(),
  name: z.string(),
  surname: z.string(),
});
const socialNetworkSchema = z.record(z.string(), z.unknown()).refine((body) => Object.keys(body).length > 0);

function openSession({ data }: Shop, { id, role }: KeptUser): Session {
  const token = randomUUID();
  data.sessions.push({ token, userId: id });
  return { id, role, token };
}

function endSession({ shop, token }: Call) {
  shop.data.sessions = shop.data.sessions.filter((session) => session.token !== token);
}

/** Signs in with an account of another service. Somebody who signs in for the first time becomes a new customer. */
function openLinkedSession(
  shop: Shop,
  account: string,
  codes: Parameters<typeof refuseByState>[2],
  fields: Partial<KeptUser> = {},
) {
  const { accountStates, linkedAccounts, users } = shop.data;
  const linked = users.find(({ id }) => id === linkedAccounts[account]);
  const known = linked ?? (fields.email ? findEmailOwner(shop, fields.email) : undefined);
  if (known) refuseByState(shop, known, codes);
  const user = known && accountStates[known.id] !== 'deleted' ? known : addUser(shop, fields);
  linkedAccounts[account] = user.id;
  return openSession(shop, user);
}

export const sessionRoutes = [
  route('GET /auth/', sessionSchema, ({ customer: { id, role }, token = null }) => ({ id, role, token })),
  route('DELETE /auth/', null, (call) => {
    getAccount(call, {});
    endSession(call);
  }),
  // The customer's other phones stay signed in. Error codes tell them that the account has been deleted.
  route('DELETE /user/', null, (call) => {
    const unsubscribe = call.text('unsubscribe');
    if (!['', 'true', 'false'].includes(unsubscribe)) throw new Refusal(400);
    const { id } = getAccount(call, { deleted: 404 });
    const { accountStates, subscriptions } = call.shop.data;
    accountStates[id] = 'deleted';
    if (unsubscribe === 'true') subscriptions[id] = [];
    endSession(call);
  }),

  route('POST /auth/phone/', null, (call) => {
    const { shop, request } = call;
    const botCheckToken = request.headers['cf-turnstile-response'];
    const { botCheckTokens } = shop.data;
    if (!botCheckToken || botCheckTokens.includes(String(botCheckToken))) throw new Refusal(41201);
    botCheckTokens.push(String(botCheckToken));

    const { phone } = call.body(phoneBodySchema, 40001);
    const owner = findPhoneOwner(shop, phone);
    if (owner) refuseByState(shop, owner, { deleted: 40003, blocked: 42301 });
    sendSms(shop, 'signIn', phone, { early: 42903, dayLimit: 42902 });
  }),
  route('POST /auth/activatePhone/', sessionSchema, (call) => {
    const { shop } = call;
    const { phone, phoneCode, gender } = call.body(activationSchema, 40001);
    const sent = findCode(shop, 'signIn', phone);
    if (!sent) throw new Refusal(40401);
    if (sent.wrongTries === MOST_WRONG_TRIES) throw new Refusal(42901);
    if (!takeCode(sent, phoneCode)) throw new Refusal(40402);

    const owner = findPhoneOwner(shop, phone);
    if (owner) return openSession(shop, owner);
    const user = addUser(shop, { gender });
    movePhone(shop, phone, user);
    return openSession(shop, user);
  }),

  route('POST /auth/googleByToken/', sessionSchema, (call) => {
    const account = `google ${call.body(googleSchema, 4001).credential}`;
    if (!(account in call.shop.data.linkedAccounts)) throw new Refusal(4011);
    return openLinkedSession(call.shop, account, { blocked: 4231 });
  }),
  route('POST /auth/apple/', sessionSchema, (call) => {
    const { user, email, name, surname } = call.body(appleSchema, 40001);
    const fields = { email: email || null, name: name || null, surname: surname || null };
    return openLinkedSession(call.shop, `apple ${user}`, { deleted: 40013, blocked: 42301 }, fields);
  }),
  // The app doesn't define the format of this body, so the whole body identifies the customer.
  route('POST /auth/fb/', sessionSchema, (call) => {
    const account = JSON.stringify(call.body(socialNetworkSchema, 40001));
    return openLinkedSession(call.shop, `fb ${account}`, { deleted: 4009 });
  }),
];
