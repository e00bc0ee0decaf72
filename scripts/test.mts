import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { installBrowser } from './browser';
import { build } from './build';
import { finish, run, step, type Count } from './steps';

// Everything that has to hold before a change goes out.

const reports = mkdtempSync(join(tmpdir(), 'zelvora-checks-'));

async function runUnitTests() {
  const file = join(reports, 'unit.json');
  const given = ['run', '--allowOnly=false', '--reporter=dot', '--reporter=json', `--outputFile=${file}`];
  const isFine = await run('vitest', given).then(
    () => true,
    (error: Error) => console.log(error.message),
  );
  const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(file, 'utf8'));
  return countTests(numPassedTests, numFailedTests, Boolean(isFine));
}

async function runBrowserChecks() {
  const file = join(reports, 'browser.json');
  // A second try tells a busy machine from a fault; the list names whoever needed it.
  const checks = spawn('playwright', ['test', '--forbid-only', '--retries=1', '--reporter=list,json'], {
    stdio: 'inherit',
    env: { ...process.env, PLAYWRIGHT_JSON_OUTPUT_FILE: file },
  });
  const [code] = await once(checks, 'exit');
  const { stats } = JSON.parse(readFileSync(file, 'utf8'));
  return countTests(stats.expected + stats.flaky, stats.unexpected, code === 0);
}

/** A file that cannot even be loaded fails without a failed test. */
const countTests = (passed: number, failed: number, isFine: boolean): Count => ({
  passed,
  failed: isFine ? failed : Math.max(failed, 1),
});

// Two at a time, so that a small machine has the memory for it.
const builds = async () => [
  await step('browser', installBrowser),
  await step('page', async () => (process.env.E2E_PAGE = await build('page'))),
  await step("phone's bundle", () => build('phone')),
];
const readings = async () => [
  await step('types for the phone', () => run('tsc', ['--noEmit'])),
  await step('types for the browser', () => run('tsc', ['--noEmit', '-p', 'tsconfig.web.json'])),
  await step('lint', () => run('eslint', ['.', '--max-warnings=0'])),
  await step('unit tests', runUnitTests),
];

const counts = (await Promise.all([builds(), readings()])).flat();
const [browser, page] = counts;
// Alone on the machine: what they check is also whether the app keeps up.
if (!browser?.failed && !page?.failed) counts.push(await step('browser checks', runBrowserChecks));
rmSync(reports, { recursive: true });
finish(counts);
