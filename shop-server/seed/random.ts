/** Numbers that look random and are the same on every machine. */
export class Random {
  constructor(private seed: number) {}

  /** From 0 up to 1. */
  next() {
    this.seed = (this.seed + 0x6d2b79f5) | 0;
    let bits = Math.imul(this.seed ^ (this.seed >>> 15), 1 | this.seed);
    bits = (bits + Math.imul(bits ^ (bits >>> 7), 61 | bits)) ^ bits;
    return ((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32;
  }

  /** A whole number, both bounds included. */
  between = (lowest: number, highest: number) => lowest + Math.floor(this.next() * (highest - lowest + 1));

  pick = <Value>(values: readonly Value[]) => values[this.between(0, values.length - 1)]!;

  /** Some of the values, in random order. */
  draw<Value>(values: readonly Value[], count: number) {
    const left = [...values];
    return Array.from(
      { length: Math.min(count, left.length) },
      () => left.splice(this.between(0, left.length - 1), 1)[0]!,
    );
  }
}
