import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { countTests, run } from './steps';

// The checks that need no build.

/** Keeps what it has learnt, so that the next run reads only what has changed. */
export const checkTypes = (project: string) =>
  run('tsc', ['--noEmit', '-p', project, '--incremental', '--tsBuildInfoFile', `dist/types/${project}`]);

export const lint = (paths: string[]) => run('eslint', ['--max-warnings=0', '--no-warn-ignored', ...paths]);

export const checkFormat = (paths: string[]) =>
  run('prettier', ['--list-different', '--ignore-unknown', ...paths]).catch((error: Error) => {
    throw new Error(`${error.message}\n"npx prettier --write ." formats these.`);
  });

export const runUnitTests = (given: string[]) => runAndCount('vitest', [...given, '--reporter=dot', '--reporter=json']);

// One file after the other: side by side, each would translate the same packages on a first run.
export const runAndroidChecks = (given: string[]) =>
  runAndCount('jest', [...given, '--config=android-run/jest.config.js', '--runInBand', '--json']);

/** Both runners write the same report. */
async function runAndCount(runner: 'vitest' | 'jest', given: string[]) {
  const folder = mkdtempSync(join(tmpdir(), 'zelvora-report-'));
  const file = join(folder, 'report.json');
  try {
    const isFine = await run(runner, [...given, `--outputFile=${file}`]).then(
      () => true,
      (error: Error) => console.log(error.message),
    );
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(file, 'utf8'));
    return countTests(numPassedTests, numFailedTests, Boolean(isFine));
  } finally {
    rmSync(folder, { recursive: true });
  }
}
