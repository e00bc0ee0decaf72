import { AXIS, measure, round } from './geometry';
import { beanie, rucksack, socks } from './goods/accessories';
import { ball } from './goods/ball';
import { boot, courtShoe, runningShoe, sandal, trailShoe } from './goods/shoes';
import { hoodie, jacket, shirt, thermalTop } from './goods/tops';
import { trousers } from './goods/trousers';
import { createLook, type Look } from './look';
import type { Part } from './marks';
import { FRAMES_COUNT, type Product, type ProductKind } from './names';
import { drawTurned } from './turn';

export type Area = { x: number; y: number; width: number; height: number };

/** `closeUp` is the point on which an enlarged view is centred. */
type View = { turn: number; tilt?: number; isPair?: boolean; closeUp?: [x: number, y: number] };

const shoeViews: View[] = [
  { turn: 0 },
  { turn: 330, isPair: true },
  { turn: 180 },
  { turn: 40 },
  { turn: 0, tilt: 24 },
  { turn: 0, closeUp: [300, 390] },
];
// Loose straps lose their shape when they are drawn at an angle, so these views show a sandal only from its two sides.
const sandalViews = shoeViews.with(1, { turn: 0, isPair: true }).with(3, { turn: 180, tilt: 16 });
const uprightViews: View[] = [
  { turn: 0 },
  { turn: 328 },
  { turn: 180 },
  { turn: 32 },
  { turn: 150 },
  { turn: 0, closeUp: [420, 320] },
];

/** `size` keeps small things from looking as large as a jacket. */
type Drawing = [draw: (look: Look, turn: number) => Part[], views: View[], size?: number];

const drawings: Record<ProductKind, Drawing> = {
  krosivki: [runningShoe, shoeViews],
  'krosivki-trejl': [trailShoe, shoeViews],
  zal: [courtShoe, shoeViews],
  cherevyky: [boot, shoeViews],
  sandali: [sandal, sandalViews],
  kurtky: [jacket, uprightViews],
  futbolky: [shirt, uprightViews],
  termo: [thermalTop, uprightViews],
  hudi: [hoodie, uprightViews],
  bih: [trousers, uprightViews],
  ryukzaky: [rucksack, uprightViews, 0.94],
  shapky: [beanie, uprightViews, 0.84],
  myachi: [ball, uprightViews, 0.88],
  shkarpetky: [socks, uprightViews, 0.92],
};

/** A product with its shadow, as large as the area allows. */
export function drawProduct(product: Product, area: Area, lean = 0) {
  const [draw, views, size = 1] = drawings[product.kind];
  const view = product.view === undefined ? { turn: (product.frame * 360) / FRAMES_COUNT } : views[product.view]!;
  const { turn, tilt = lean, isPair, closeUp }: View = view;
  const parts = draw(createLook(product), turn);

  // Measured before the turn, so that the product has the same size in every frame.
  const { left, right, top, bottom } = measure(parts.map(({ outline }) => outline).join(''));
  const width = 2 * Math.max(AXIS - left, right - AXIS);
  const scale =
    Math.min(area.width / width, area.height / (bottom - top)) * (closeUp ? 2.1 : tilt ? 0.95 * size : size);
  const [x, y] = closeUp ?? [AXIS, (top + bottom) / 2];

  const depth = Math.max(...parts.map((part) => part.depth));
  const angle = (turn * Math.PI) / 180;
  const reach = round(Math.hypot((width / 2) * Math.cos(angle), depth * Math.sin(angle)) * 1.08);
  const lift = Math.abs(tilt) * 5;
  const shadow = `<ellipse cx="${AXIS}" cy="${bottom + lift}" rx="${reach}" ry="22" fill="url(#dim)" opacity="${tilt ? 0.2 : 0.36}"/>`;
  const good = (name: string) =>
    `${shadow}<g transform="rotate(${tilt} ${x} ${y})">${drawTurned(parts, turn, name)}</g>`;
  const goods = isPair
    ? `<g transform="translate(78 -14) scale(.93)">${good('far')}</g><g transform="translate(-46 40)">${good('near')}</g>`
    : good('good');
  const centre = `${round(area.x + area.width / 2)} ${round(area.y + area.height / 2)}`;
  return `<g transform="translate(${centre}) scale(${scale.toFixed(4)}) translate(${-x} ${-y})">${goods}</g>`;
}
