import { expect, it } from 'vitest';
import { refundFormSchema } from './refund-form.schema';

const form = {
  ...{ name: null, surname: null, middlename: null, email: null, iban: null, itn: null },
  ...{ comment: '', products: [], reason: 'didNotFitSize', enteredCorrectly: true },
  ...{ approveRefundCard: true, approveRefundConditions: true },
};
const noConsent = { approveRefundConditions: false };

it.each([
  [form, []],
  [null, ['noRefundData']],
  [{ ...form, ...noConsent, reason: null }, ['noRefundReasonsMessage']],
  [{ ...form, ...noConsent, reason: 'notRespondOrder' }, ['noCommentMessage']],
  [{ ...form, reason: 'deffect', comment: 'Шов.' }, ['noLengthCommentMessage']],
  [{ ...form, ...noConsent }, ['noApproveRefundConditionsMessage']],
])('finds the first gap in a refund form: $1', (refund, messages) => {
  expect((refundFormSchema.safeParse(refund).error?.issues ?? []).map(({ message }) => message)).toEqual(messages);
});
