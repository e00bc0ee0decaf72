import { z } from 'zod';
import {
  fullUserSchema,
  mergeAccountsUserSchema,
  unsubscriptionTypeSchema,
  userEmailSchema,
  userNotificationsSchema,
  userProfileGenderSchema,
  userSchema,
} from '../../source/core/user/user.schema';
import { findEmailOwner, findPhoneOwner, getAccount, movePhone, readUser, refuseByState } from '../accounts/account';
import { findCode, sendCode, sendSms, takeCode } from '../accounts/codes';
import { birthdaySchema, nameSchema, phoneSchema } from '../accounts/fields';
import { Refusal, route, type Call } from '../call';

const textOrNull = z.string().nullable();
/** Forms send an empty string for a field that the customer has not filled in. */
const emptyToNull = textOrNull.transform((text) => text || null);

const profileSchema = z.object({
  name: nameSchema,
  surname: nameSchema,
  middleName: nameSchema,
  birthday: z.union([birthdaySchema, z.literal('').transform(() => null), z.null()]),
  cityLinkUnique: emptyToNull,
  gender: userProfileGenderSchema,
  email: emptyToNull,
  phone: emptyToNull,
  indexCOATSU: emptyToNull.optional(),
  refCity: emptyToNull.optional(),
  refPost: emptyToNull.optional(),
  smsNotifications: z.boolean().nullable().optional(),
  emailNotifications: z.boolean().nullable().optional(),
});
const profileCodes = {
  missing: 40001,
  name: 40002,
  surname: 40003,
  middleName: 40004,
  birthday: 40005,
  cityLinkUnique: 40006,
  gender: 40007,
};
const ownSizesSchema = z.object({
  ownSizes: z.object({ clothesSize: textOrNull, shoesSize: textOrNull, accessoriesSize: textOrNull }),
});
const ownSizesCodes = { missing: 40020, 'ownSizes.clothesSize': 40022, 'ownSizes.shoesSize': 40023 };

const notificationsSchema = z.object({
  emailNotifications: z.boolean(),
  smsNotifications: z.boolean(),
  mobilePushNotifications: z.boolean(),
  viberNotifications: z.boolean(),
  unsubscriptionTypes: z.array(unsubscriptionTypeSchema),
});

const emailSchema = z.object({ email: z.email() });
const emailCodeSchema = z.object({ emailCode: z.string() });
const phoneBodySchema = z.object({ phone: phoneSchema });
const phoneCodeSchema = z.object({ phoneCode: z.string() });

/** The customer and the new e-mail address in the call. Refuses an address that belongs to another customer. */
function readNewEmail(call: Call) {
  const customer = getAccount(call, { foreign: 4031, deleted: 4042, blocked: 4231 });
  const { email } = call.body(emailSchema, 4001);
  const owner = findEmailOwner(call.shop, email);
  if (owner && owner !== customer) {
    refuseByState(call.shop, owner, { blocked: 4232 });
    throw new Refusal(4091);
  }
  return { customer, email };
}

export const profileRoutes = [
  route('GET /users/:userId/', fullUserSchema, (call) =>
    readUser(call.shop, getAccount(call, { foreign: 4031, deleted: 4001, blocked: 4002 })),
  ),
  route('POST /users/:userId/', userSchema, (call) => {
    const { shop } = call;
    const customer = getAccount(call, { foreign: 40301, deleted: 40402, blocked: 42301 });
    const profile = call.fields(profileSchema, profileCodes);
    const { ownSizes } = call.fields(ownSizesSchema, ownSizesCodes);
    const { cityLinkUnique, email, phone } = profile;
    if (cityLinkUnique && !shop.data.cities.some((city) => city.linkUnique === cityLinkUnique))
      throw new Refusal(40006);
    if (email !== customer.email) throw new Refusal(40302);
    if (customer.phoneCodeConfirmed && phone !== customer.phone) throw new Refusal(40303);

    Object.assign(customer, profile, { ownSizes });
    return readUser(shop, customer);
  }),

  route('POST /users/:userId/sendEmailCode/', null, (call) => {
    sendCode(call.shop, 'saveEmail', readNewEmail(call).email);
  }),
  route('PUT /users/:userId/email/', userEmailSchema, (call) => {
    const { customer, email } = readNewEmail(call);
    if (email === customer.email) throw new Refusal(4032);
    const { emailCode } = call.body(emailCodeSchema, 4002);
    if (!takeCode(findCode(call.shop, 'saveEmail', email), emailCode)) throw new Refusal(4002);
    customer.email = email;
    return { email };
  }),

  route('POST /users/:userId/sendPhoneCode/', null, (call) => {
    const { shop } = call;
    getAccount(call, { foreign: 4031, deleted: 4042 });
    const { phone } = call.body(phoneBodySchema, 4001);
    const owner = findPhoneOwner(shop, phone);
    if (owner) refuseByState(shop, owner, { deleted: 4042, blocked: 4232 });
    sendSms(shop, 'savePhone', phone, { early: 4291, dayLimit: 4292 });
  }),
  route('PUT /users/:userId/phone/', mergeAccountsUserSchema, (call) => {
    const { shop } = call;
    const customer = getAccount(call, { foreign: 4031, deleted: 4042, blocked: 4231 });
    const { phone } = call.body(phoneBodySchema, 4001);
    if (customer.phoneCodeConfirmed) throw new Refusal(4032);
    const { phoneCode } = call.body(phoneCodeSchema, 4002);
    if (!takeCode(findCode(shop, 'savePhone', phone), phoneCode)) throw new Refusal(4002);
    const userDC = movePhone(shop, phone, customer);
    return { user: readUser(shop, customer), userDC };
  }),

  route('PUT /users/:userId/subscriptions/', userNotificationsSchema, (call) => {
    const customer = getAccount(call, {});
    const notifications = call.fields(notificationsSchema, {
      missing: 40001,
      emailNotifications: 40002,
      smsNotifications: 40003,
      mobilePushNotifications: 40004,
      viberNotifications: 40005,
      unsubscriptionTypes: 40006,
      'unsubscriptionTypes.*': 40007,
    });
    Object.assign(customer, notifications);
    if (notifications.unsubscriptionTypes?.includes('favoriteSections')) call.shop.data.subscriptions[customer.id] = [];
    return notifications;
  }),
];
