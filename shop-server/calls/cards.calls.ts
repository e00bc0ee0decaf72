import { randomInt } from 'node:crypto';
import { addSeconds } from 'date-fns';
import { z } from 'zod';
import {
  bankCardSchema,
  barcodeSchema,
  bonusesSchema,
  bonusSummarySchema,
  dcDataSchema,
} from '../../source/core/user/user.schema';
import { getAccount } from '../accounts/account';
import { getBalance, readBonuses } from '../accounts/bonuses';
import { birthdaySchema, nameSchema } from '../accounts/fields';
import { Refusal, route, type Call } from '../call';
import { createBankCard } from '../seed/customers.seed';

const formSchema = z.object({ name: nameSchema, surname: nameSchema, birthday: birthdaySchema });
const formCodes = { missing: 40001, name: 40002, surname: 40003, birthday: 40004 };

const FIRST_NEW_CARD = 2_900_000_100_000;

const findCard = ({ shop, customer }: Call) => shop.data.cards.find(({ number }) => number === customer.card);

/**
 * The customer's own club card, with its bonuses. Refuses the call unless its path names this card by number or phone.
 */
function getCard(call: Call, isNamed: (card: NonNullable<ReturnType<typeof findCard>>) => boolean) {
  const card = findCard(call);
  if (!card || !isNamed(card)) throw new Refusal(400);
  return { card, changes: call.shop.data.bonuses[card.number] ?? [] };
}

export const cardsRoutes = [
  route('GET /discountCard/barcode', barcodeSchema, (call) => {
    const { shop } = call;
    const customer = getAccount(call, { deleted: 4001, blocked: 4231 });
    if (!customer.card) throw new Refusal(4002);
    if (!findCard(call)) throw new Refusal(4042);
    return {
      barcode: String(randomInt(10 ** 12, 10 ** 13)),
      endTime: addSeconds(shop.now(), shop.data.limits.barcodeSeconds).toISOString(),
    };
  }),
  route(
    'GET /discountCard/:dcNumber/',
    dcDataSchema,
    (call) => getCard(call, ({ number }) => number === call.params.dcNumber).card,
  ),
  route('POST /discountCard/', dcDataSchema, (call) => {
    const customer = getAccount(call, { deleted: 4043, blocked: 4231 });
    const form = call.fields(formSchema, formCodes);
    const { phone, phoneCodeConfirmed } = customer;
    const { cards } = call.shop.data;
    if (!phone || !phoneCodeConfirmed) throw new Refusal(40031);
    if (cards.some((card) => card.phone === phone)) throw new Refusal(40065);
    const card = { ...form, phone, number: String(FIRST_NEW_CARD + cards.length) };
    cards.push(card);
    Object.assign(customer, form, { card: card.number });
    return card;
  }),
  route('PUT /discountCard/', dcDataSchema, (call) => {
    const customer = getAccount(call, { deleted: 4043, blocked: 4231 });
    const form = call.fields(formSchema, formCodes);
    if (!customer.phone) throw new Refusal(40091);
    const card = findCard(call);
    if (!card) throw new Refusal(40062);
    Object.assign(customer, form);
    return Object.assign(card, form);
  }),

  route('GET /discountCard/:phoneWithoutPlus/bonus/', bonusSummarySchema, (call) => {
    const { changes } = getCard(call, ({ phone }) => phone === `+${call.params.phoneWithoutPlus}`);
    return [{ bonus: getBalance(changes, call.shop.now()) }];
  }),
  route('GET /discountCard/bonuses/move/:card/', bonusesSchema, (call) => {
    const { card, changes } = getCard(call, ({ number }) => number === call.params.card);
    return readBonuses(card.number, changes, call.shop.now());
  }),

  route('GET /user/masked/card/', z.string(), (call) => {
    const { id } = getAccount(call, { deleted: 4041 });
    const card = call.shop.data.bankCards[id];
    if (card && new Date(card.keptUntil) < call.shop.now()) throw new Refusal(4042);
    return card?.number ?? '';
  }),
  route('POST /user/card/token/', bankCardSchema, (call) => {
    const { id } = getAccount(call, { deleted: 4041 });
    const isSaved = id in call.shop.data.bankCards;
    return isSaved ? { response_status: 'success', token: `bank-card-${id}` } : { response_status: null, token: null };
  }),
  route('DELETE /user/card/token/', null, (call) => {
    delete call.shop.data.bankCards[getAccount(call, { deleted: 404 }).id];
  }),
  // Despite its name, `seasonId` is the customer's id.
  route('PUT /order/user/:seasonId/card/token/', null, ({ shop, customer, params }) => {
    if (params.seasonId !== String(customer.id)) throw new Refusal(403);
    shop.data.bankCards[customer.id] = createBankCard(shop.now());
  }),
];
