export const double = (value: number) => value * 2;
export const half = (value: number) => value / 2;
export const triple = (value: number) => value * 3;
export const third = (value: number) => value / 3;
export const quarte = (value: number) => value * 4;
