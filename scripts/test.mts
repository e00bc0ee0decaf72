import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { installBrowser } from './browser';
import { build } from './build';
import { checkFormat, checkTypes, lint, runAndroidChecks, runUnitTests } from './readings';
import { checkAndroidProject, checkPhoneBundle } from './release-checks';
import { countTests, finish, step } from './steps';
import { checkUnusedNames } from './unused-names';

// Everything that has to hold before a change goes out.

const reports = mkdtempSync(join(tmpdir(), 'zelvora-checks-'));

async function runBrowserChecks() {
  const file = join(reports, 'browser.json');
  // A second try tells a busy machine from a fault; the list names whoever needed it.
  // An app that does not start would fail every check, each after a long wait: twenty are enough to know.
  const given = ['test', '--forbid-only', '--retries=1', '--max-failures=20', '--reporter=list,json'];
  // Traces cost a fifth of the run, so only a second try records one.
  const checks = spawn('playwright', [...given, '--trace=on-first-retry'], {
    stdio: 'inherit',
    env: { ...process.env, PLAYWRIGHT_JSON_OUTPUT_FILE: file },
  });
  const [code] = await once(checks, 'exit');
  const { stats } = JSON.parse(readFileSync(file, 'utf8'));
  return countTests(stats.expected + stats.flaky, stats.unexpected, code === 0);
}

// Two at a time, so that a small machine has the memory for it.
const builds = async () => [
  await step('browser', installBrowser),
  await step('page', async () => (process.env.E2E_PAGE = await build('page-in-one'))),
  await step('page for production', () => build('page-production')),
  await step("phone's bundle", checkPhoneBundle),
  await step('Android project', checkAndroidProject),
];
const readings = async () => [
  await step('types for the phone', () => checkTypes('tsconfig.json')),
  await step('types for the browser', () => checkTypes('tsconfig.web.json')),
  await step('lint', () => lint(['.'])),
  await step('format', () => checkFormat(['.'])),
  await step('unused names', checkUnusedNames),
  await step('unit tests', () => runUnitTests(['run', '--allowOnly=false'])),
  await step('Android run', () => runAndroidChecks([])),
];

const counts = (await Promise.all([builds(), readings()])).flat();
const [browser, page] = counts;
// Alone on the machine: what they check is also whether the app keeps up.
if (!browser?.failed && !page?.failed) counts.push(await step('browser checks', runBrowserChecks));
rmSync(reports, { recursive: true });
finish(counts);
