import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { constants, setPriority, tmpdir } from 'node:os';
import { join } from 'node:path';
import { installBrowser } from './browser';
import { build } from './build';
import { checkFormat, checkTypes, lint, runAndroidChecks, runUnitTests } from './readings';
import { checkAndroidProject, checkPhoneBundle } from './release-checks';
import { countTests, finish, hangs, step, timeoutOptions } from './steps';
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
    ...timeoutOptions,
    stdio: 'inherit',
    // Told that nobody watches, the list only adds lines, and so leaves alone what other steps print.
    env: { ...process.env, PLAYWRIGHT_FORCE_TTY: '0', PLAYWRIGHT_JSON_OUTPUT_FILE: file },
  });
  // The shops that serve the browsers go before the other steps: some checks are about whether the app keeps up.
  setPriority(constants.priority.PRIORITY_LOW);
  const [code] = await once(checks, 'exit');
  if (checks.killed) throw new Error(hangs('playwright'));
  const { stats } = JSON.parse(readFileSync(file, 'utf8'));
  return countTests(stats.expected + stats.flaky, stats.unexpected, code === 0);
}

/** The longest row: it needs nothing of the other, so that one fits beside it. */
async function checkInBrowser() {
  const browser = await step('browser', installBrowser);
  const page = await step('page', async () => (process.env.E2E_PAGE = await build('page-in-one')));
  const needed = [browser, page, await step('page for production', () => build('page-production'))];
  return browser.failed || page.failed ? needed : [...needed, await step('browser checks', runBrowserChecks)];
}

const checkAllElse = async () => [
  await step('types for the phone', () => checkTypes('tsconfig.json')),
  await step('types for the browser', () => checkTypes('tsconfig.web.json')),
  await step('lint', () => lint(['.'])),
  await step('format', () => checkFormat(['.'])),
  await step('unused names', checkUnusedNames),
  await step('unit tests', () => runUnitTests(['run', '--allowOnly=false'])),
  await step("phone's bundle", checkPhoneBundle),
  await step('Android project', checkAndroidProject),
  await step('Android run', () => runAndroidChecks([])),
];

const counts = (await Promise.all([checkInBrowser(), checkAllElse()])).flat();
rmSync(reports, { recursive: true });
finish(counts);
