import { build } from '../scripts/build';
import { bench } from './support/bench';
import { compressedSize, readFiles, reportBytes } from './support/size';

const sum = (figures: number[]) => figures.reduce((total, figure) => total + figure, 0);

bench('sizes', async () => {
  const scripts = readFiles(await build('page-production'), '.js');
  reportBytes("the page's scripts, compressed", sum(scripts.map(compressedSize)));
  const bytecode = readFiles(await build('phone'), '.hbc');
  reportBytes("the phone's bundle", sum(bytecode.map(({ length }) => length)));
});
