// Every browser has plural rules.
export {};
