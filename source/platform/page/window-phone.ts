// In a browser, `window-phone.web.ts` replaces this module and simulates what a phone does to the app. A real phone
// needs no simulation.
export {};
