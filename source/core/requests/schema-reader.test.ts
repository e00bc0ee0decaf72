import { expect, it, vi } from 'vitest';
import { z } from 'zod';
import { readBySchema, rows, rowsByKey } from './schema-reader';

const tree = z.object({
  get id() {
    return z.union([z.number(), z.array(tree)]);
  },
});

const schemas: Record<string, z.ZodType> = {
  text: z.string(),
  number: z.number(),
  flag: z.boolean(),
  'a string with a check': z.string().min(2),
  'an integer': z.int(),
  'a coerced number': z.coerce.number(),
  'an enum': z.enum(['a', '1']),
  anything: z.unknown(),
  'an optional never': z.never().optional(),
  nullable: z.string().nullable(),
  optional: z.number().optional(),
  'optional inside nullable': z.number().optional().nullable(),
  'a default': z.number().default(5),
  'an optional default': z.number().default(5).optional(),
  'a catch': z.number().catch(5),
  'a transform': z.string().transform((text) => text.length),
  'a preprocessed string': z.preprocess((value) => value ?? 'none', z.string()),
  'a codec': z.codec(z.string(), z.number(), { decode: Number, encode: String }),
  'an overwritten array': z.array(z.string()).overwrite((list) => (list.length > 0 ? list : [''])),
  'a union': z.union([z.object({}), z.object({ id: z.number() }), z.string()]),
  'an exclusive union': z.xor([z.object({}), z.object({ id: z.number() })]),
  'a union of a record and an array': z.union([z.record(z.string(), z.number()), z.array(z.number())]),
  'a record with known keys': z.record(z.enum(['id', 'other']), z.number()),
  'a strict object': z.strictObject({ id: z.number() }),
  'a loose object': z.looseObject({ id: z.number() }),
  'an object that contains itself': tree,
};

const values: unknown[] = [
  ...[undefined, null, true, 0, 1.5, NaN, Infinity, '', 'a', '1', '12'],
  ...[[], [1], ['a'], [1, null], {}, { id: 1 }, { id: 'a' }, { id: 1, other: 2 }, { id: [{ id: 1, other: 2 }] }],
  JSON.parse('{"id":1,"__proto__":{"isAdmin":true}}'),
];

const outcome = ({ success, data, error }: z.ZodSafeParseResult<unknown>) => ({ success, data, issues: error?.issues });

it.each(Object.entries(schemas))('returns the same result as zod, also for nested schemas: %s', (_name, schema) => {
  const record = z.object({ field: schema });
  const cases = values.flatMap((value): [z.ZodType, unknown][] => [
    [schema, value],
    [z.array(schema), [value]],
    [z.record(z.string(), schema), { key: value }],
    [record, { field: value, unknown: 1 }],
    [record, value],
  ]);
  for (const [outer, value] of cases) {
    expect(outcome(readBySchema(outer, value)), JSON.stringify(value)).toStrictEqual(outcome(outer.safeParse(value)));
  }
});

it('reads valid plain data without zod, and returns a copy', () => {
  const line = z.object({ id: z.number(), note: z.string().optional(), sizes: z.record(z.string(), z.number()) });
  const schema = z.array(line);
  const runs = [schema, line].map(({ _zod }) => vi.spyOn(_zod, 'run'));
  const lines = [{ id: 1, sizes: { M: 2 } }];

  const { data } = readBySchema(schema, lines);

  expect(data).toEqual(lines);
  expect(data![0]!.sizes).not.toBe(lines[0]!.sizes);
  for (const run of runs) expect(run).not.toHaveBeenCalled();
});

const row = z.object({ id: z.number(), kind: z.enum(['a', 'b']), sizes: z.record(z.string(), z.number()).optional() });

it.each<[string, z.ZodType, unknown, unknown, object[] | undefined]>([
  [
    'a row with an unknown enum value',
    rows(row),
    [
      { id: 1, kind: 'a' },
      { id: 2, kind: 'c' },
    ],
    [{ id: 1, kind: 'a' }],
    [[1, 'kind']],
  ],
  ['a row that is not an object', rows(row), [null, { id: 1, kind: 'a' }], [{ id: 1, kind: 'a' }], [[0, 'row']]],
  [
    'an invalid row that is stored by key',
    rowsByKey(row),
    { 7: { id: 7 }, 8: { id: 8, kind: 'b' } },
    { 8: { id: 8, kind: 'b' } },
    [['7', 'kind']],
  ],
  ['a row with a nested null', rows(row), [{ id: 1, kind: 'a', sizes: { 42: null } }], [], [[0, 'sizes']]],
  [
    'a number among strings',
    z.object({ all: rows(z.string()).nullable() }),
    { all: ['a', 1, 'b'] },
    { all: ['a', 'b'] },
    [[1, 'row']],
  ],
  [
    'an invalid row of a nested list',
    rows(z.object({ all: rows(row) })),
    [{ all: [{ id: 1 }] }],
    [{ all: [] }],
    [[0, 'kind']],
  ],
  ['nothing if all rows are valid', rows(row), [{ id: 1, kind: 'a' }], [{ id: 1, kind: 'a' }], undefined],
])('a list of independent rows drops %s', (_name, schema, value, expected, dropped) => {
  const read = readBySchema(schema, value);
  expect(read.data).toEqual(expected);
  expect(read.dropped?.map(({ key, fields }) => [key, ...fields])).toEqual(dropped);
  // The schema's own `safeParse` must reject these rows. The simulated server in `shop-server/` uses it to find
  // mistakes in its own answers.
  expect(schema.safeParse(value).success).toBe(!dropped);
});

it('rejects the whole answer if anything other than a row of a list is invalid', () => {
  const schema = z.object({ name: z.string(), all: rows(row) });
  expect(readBySchema(schema, { name: 'a', all: null }).success).toBe(false);
  expect(readBySchema(schema, { name: null, all: [{ id: 1 }] }).success).toBe(false);
  expect(readBySchema(rowsByKey(row), []).success).toBe(false);
});
