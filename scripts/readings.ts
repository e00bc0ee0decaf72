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

export async function runUnitTests(given: string[]) {
  const folder = mkdtempSync(join(tmpdir(), 'zelvora-unit-'));
  const file = join(folder, 'report.json');
  try {
    const isFine = await run('vitest', [...given, '--reporter=dot', '--reporter=json', `--outputFile=${file}`]).then(
      () => true,
      (error: Error) => console.log(error.message),
    );
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(file, 'utf8'));
    return countTests(numPassedTests, numFailedTests, Boolean(isFine));
  } finally {
    rmSync(folder, { recursive: true });
  }
}
