import { basename } from 'node:path';
import type { Reporter, TestCase, TestError, TestResult } from '@playwright/test/reporter';

export type Row = { name: string; figure: string; aim: string };

/** Prints the figures as they come, under the name of their area. */
export default class Table implements Reporter {
  private area = '';

  onTestEnd(test: TestCase, { attachments, errors }: TestResult) {
    const area = basename(test.location.file, '.bench.ts');
    if (area !== this.area) console.log(`\n${(this.area = area)}`);
    for (const attachment of attachments.filter(({ name }) => name === 'row')) {
      const { name, figure, aim }: Row = JSON.parse(String(attachment.body));
      console.log(`  ${name.padEnd(78)} ${figure.padStart(16)}  ${aim}`.trimEnd());
    }
    if (errors.length > 0) console.log(`✗ ${test.title}`);
    errors.forEach(this.onError);
  }

  onError = ({ message, stack, value }: TestError) => console.log(stack ?? message ?? value);
  onStdOut = (text: string | Buffer) => void process.stdout.write(text);
  onStdErr = (text: string | Buffer) => void process.stderr.write(text);
}
