import { expect, it, vi } from 'vitest';
import { z } from 'zod';
import { readBySchema } from './schema-reader';

const tree = z.object({
  get id() {
    return z.union([z.number(), z.array(tree)]);
  },
});

const schemas: Record<string, z.ZodType> = {
  text: z.string(),
  number: z.number(),
  flag: z.boolean(),
  'a refined text': z.string().min(2),
  'a format': z.int(),
  'a coerced number': z.coerce.number(),
  'one of a list': z.enum(['a', '1']),
  anything: z.unknown(),
  'never given': z.never().optional(),
  nullable: z.string().nullable(),
  optional: z.number().optional(),
  'optional inside nullable': z.number().optional().nullable(),
  'a default': z.number().default(5),
  'an optional default': z.number().default(5).optional(),
  'a catch': z.number().catch(5),
  'a change': z.string().transform((text) => text.length),
  'a change that is checked': z.preprocess((value) => value ?? 'none', z.string()),
  'a codec': z.codec(z.string(), z.number(), { decode: Number, encode: String }),
  'a mended list': z.array(z.string()).overwrite((list) => (list.length > 0 ? list : [''])),
  'the first that fits': z.union([z.object({}), z.object({ id: z.number() }), z.string()]),
  'exactly one that fits': z.xor([z.object({}), z.object({ id: z.number() })]),
  'a map or a list': z.union([z.record(z.string(), z.number()), z.array(z.number())]),
  'a map of known keys': z.record(z.enum(['id', 'other']), z.number()),
  'a strict record': z.strictObject({ id: z.number() }),
  'a loose record': z.looseObject({ id: z.number() }),
  'a record in itself': tree,
};

const values: unknown[] = [
  ...[undefined, null, true, 0, 1.5, NaN, Infinity, '', 'a', '1', '12'],
  ...[[], [1], ['a'], [1, null], {}, { id: 1 }, { id: 'a' }, { id: 1, other: 2 }, { id: [{ id: 1, other: 2 }] }],
  JSON.parse('{"id":1,"__proto__":{"isAdmin":true}}'),
];

const outcome = ({ success, data, error }: z.ZodSafeParseResult<unknown>) => ({ success, data, issues: error?.issues });

it.each(Object.entries(schemas))('judges as the library does, alone and inside others: %s', (_name, schema) => {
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

it('gives a copy, and reads good plain data without the library', () => {
  const line = z.object({ id: z.number(), note: z.string().optional(), sizes: z.record(z.string(), z.number()) });
  const schema = z.array(line);
  const runs = [schema, line].map(({ _zod }) => vi.spyOn(_zod, 'run'));
  const lines = [{ id: 1, sizes: { M: 2 } }];

  const { data } = readBySchema(schema, lines);

  expect(data).toEqual(lines);
  expect(data![0]!.sizes).not.toBe(lines[0]!.sizes);
  for (const run of runs) expect(run).not.toHaveBeenCalled();
});
