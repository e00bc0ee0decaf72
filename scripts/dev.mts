import { spawn } from 'node:child_process';
import { readBuildSettings } from '../shop-server/build-settings';
import { copyFonts } from './build';
import { openShop } from './serve';

// The bundler gives out the page itself, so that it can send each saved change after it. The shop server is reached
// across origins, by the settings with which a build is made.
const { url } = await openShop();
const pagePort = Number(new URL(url).port) + 1;
const settings = Object.entries(readBuildSettings(url)).map(([name, value]) => [
  `EXPO_PUBLIC_${name.replace(/[A-Z]/g, '_$&').toUpperCase()}`,
  typeof value === 'string' ? value : JSON.stringify(value),
]);

copyFonts();
const bundler = spawn('expo', ['start', '--web', '--localhost', '--port', String(pagePort)], {
  stdio: ['ignore', 'inherit', 'inherit'],
  env: { ...process.env, ...Object.fromEntries(settings), BROWSER: 'none', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
});
bundler.on('exit', (code) => process.exit(code ?? 1));
process.on('SIGTERM', () => bundler.kill());
