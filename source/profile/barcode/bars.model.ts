import Code128 from 'jsbarcode/bin/barcodes/CODE128/CODE128_AUTO.js';

/** Modules that stay free on either side: a scanner needs them to find the first bar and the last. */
const QUIET_ZONE = 10;

/** All in device pixels. */
export type Bars = {
  /** Of the whole code with what stays free on its sides. */
  width: number;
  bars: { start: number; width: number }[];
};

/**
 * Lays out a text as Code 128, as wide as whole pixels allow: a module of 2.4 pixels would come out now as 2, now as 3,
 * and the scanner reads widths. Null for a text that the code can't carry, or that finds no room.
 */
export function layOutBars(text: string, room: number): Bars | null {
  // The encoder takes some letters beyond ASCII for signs of its own, and slips between control signs and small letters.
  if (!/^[ -~]+$/.test(text)) return null;

  const modules = new Code128(text, {}).encode().data;
  const moduleWidth = Math.floor(room / (modules.length + 2 * QUIET_ZONE));
  if (moduleWidth < 1) return null;

  const bars: Bars['bars'] = [];
  const dark = /1+/g;
  for (let run = dark.exec(modules); run; run = dark.exec(modules)) {
    bars.push({ start: (QUIET_ZONE + run.index) * moduleWidth, width: run[0].length * moduleWidth });
  }
  return { width: (modules.length + 2 * QUIET_ZONE) * moduleWidth, bars };
}
