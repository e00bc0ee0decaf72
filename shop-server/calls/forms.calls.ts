import { z } from 'zod';
import { newsSubscribeSchema, userProfileGenderSchema } from '../../source/core/user/user.schema';
import { findEmailOwner, refuseByState } from '../accounts/account';
import { nameSchema, phoneSchema } from '../accounts/fields';
import { Refusal, route } from '../call';

// Forms that anybody may send, a guest too.

/** The whole string must be an e-mail address. Upper and lower case make no difference. */
const email = z.email().toLowerCase();
/** A form that contains only the e-mail address must say which form it is. */
const shortFormSchema = z.object({ email, formType: z.enum(['BF', 'Landingame']) });
const longFormSchema = newsSubscribeSchema.extend({
  email,
  subscriberName: nameSchema,
  gender: userProfileGenderSchema,
});

const USUAL_FORM = 'news';

export const formsRoutes = [
  route('POST /feedback/sendCallback/', null, (call) => {
    call.fields(z.object({ phone: phoneSchema }), { missing: 4001, phone: 4002 });
  }),

  route('POST /news/subscribe/', null, (call) => {
    const codes = { missing: 4001, email: 4002, formType: 4003, gender: 4004, subscriberName: 4005 };
    const { body } = call.request;
    const isLong = body instanceof Object && 'subscriberName' in body;
    const { email, formType = USUAL_FORM } = call.fields(isLong ? longFormSchema : shortFormSchema, codes);
    const owner = findEmailOwner(call.shop, email);
    if (owner) refuseByState(call.shop, owner, { inactive: 4010, blocked: 4011, deleted: 4012 });

    // Each form gives a promocode only once for each e-mail address.
    const { subscribers } = call.shop.data;
    if (subscribers.some((known) => known.email === email && known.formType === formType)) throw new Refusal(4022);
    subscribers.push({ email, formType });
  }),
];
