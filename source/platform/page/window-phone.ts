// On a phone, there is nothing to simulate.
export {};
