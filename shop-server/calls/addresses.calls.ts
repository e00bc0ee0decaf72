import { z } from 'zod';
import {
  deliveryAddressesCitiesSchema,
  deliveryCityDepartmentsSchema,
  deliveryCityStreetsSchema,
  fullDeliveryAddressCitySchema,
} from '../../source/checkout/directory/delivery.schema';
import { courierDeliveryTypeSchema, type CourierDeliveryType } from '../../source/core/delivery/delivery.schema';
import { Refusal, route, type Call } from '../call';
import { pointKinds, type KeptPoint, type PointKind } from '../seed/directory.seed';
import type { Text } from '../texts';

/** The minimum number of letters for a carrier's street search. */
const streetLetters: Record<CourierDeliveryType, number> = { novaPoshtaTD: 2, meestTD: 0 };

/** Returns a function that tells whether a record's name contains, in either language, what the customer has typed. */
function createNameSearch(call: Call) {
  const text = call.text('name').trim().toLowerCase();
  return ({ name }: { name: string | Text }) =>
    (typeof name === 'string' ? [name] : Object.values(name)).some((known) => known.toLowerCase().includes(text));
}

function findSettlement(call: Call) {
  const index = call.text('index');
  const settlement = call.shop.data.settlements.find(({ indexCOATSU }) => indexCOATSU === index);
  if (!settlement) throw new Refusal(4001);
  return { ...settlement, indexCOATSU: index };
}

function readSettlement(call: Call) {
  const settlement = findSettlement(call);
  const has = (kind: PointKind) =>
    call.shop.data.deliveryPoints.some((point) => point.index === settlement.indexCOATSU && point.kind === kind);
  return {
    ...settlement,
    availability: {
      meestDepartments: has('meestDepartment'),
      meestPostmats: has('meestPostmat'),
      novaPoshtaDepartments: has('novaPoshta'),
      novaPoshtaPostmats: has('novaPoshtaPostmat'),
      ukrPoshtaDepartments: has('ukrPoshta'),
    },
  };
}

function findPoints(call: Call) {
  const { indexCOATSU } = findSettlement(call);
  const kind = call.text('type');
  if (!Object.hasOwn(pointKinds, kind)) throw new Refusal(4002);
  const id = call.text('departmentId');
  const isWanted = id ? (point: KeptPoint) => point.departmentId === id : createNameSearch(call);
  return call.shop.data.deliveryPoints.filter(
    (point) => point.index === indexCOATSU && point.kind === kind && isWanted(point),
  );
}

function findStreets(call: Call) {
  const { indexCOATSU } = findSettlement(call);
  const streets = call.shop.data.streets.filter(({ index }) => index === indexCOATSU);
  const reference = call.text('refAddress');
  if (reference) return streets.filter(({ addressRef }) => addressRef === reference);

  const { data: courier } = courierDeliveryTypeSchema.safeParse(call.text('type'));
  if (!courier || call.text('name').length < streetLetters[courier]) return [];
  return streets.filter(createNameSearch(call));
}

export const addressesRoutes = [
  route('GET /addresses-service/', z.union([fullDeliveryAddressCitySchema, deliveryAddressesCitiesSchema]), (call) =>
    call.request.query.index === undefined
      ? call.shop.data.settlements.filter(createNameSearch(call))
      : readSettlement(call),
  ),
  route('GET /addresses-service/regionalCenters/', deliveryAddressesCitiesSchema, ({ shop }) =>
    shop.data.settlements.filter(({ isRegionalCentre }) => isRegionalCentre),
  ),
  route('GET /addresses-service/streets/', deliveryCityStreetsSchema, findStreets),
  route('GET /departments-service/', deliveryCityDepartmentsSchema, findPoints),
];
