// Every browser has them.
export {};
