import type { Drawing } from './drawing';
import { labels } from './labels';
import { logos } from './logos';
import { marks } from './marks';
import { signs } from './signs';

const all = { ...signs, ...logos, ...labels, ...marks };

export type IconName = keyof typeof all;
export const drawings: ReadonlyMap<string, Drawing> = new Map(Object.entries(all));
