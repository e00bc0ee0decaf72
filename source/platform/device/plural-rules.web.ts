// Every browser has plural rules, so there is nothing to add here.
export {};
