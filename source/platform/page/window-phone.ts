// In a browser, this module simulates what a phone does to the app. A real phone needs no simulation.
export {};
