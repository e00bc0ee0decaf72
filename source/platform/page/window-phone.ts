// A phone steers itself.
export {};
