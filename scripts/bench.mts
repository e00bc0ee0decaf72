import { spawnSync } from 'node:child_process';

const areas = process.argv.slice(2).map((area) => (area.startsWith('-') ? area : `/bench/${area}`));
const { status } = spawnSync('playwright', ['test', '--config=bench', ...areas], { stdio: 'inherit' });
process.exitCode = status ?? 1;
