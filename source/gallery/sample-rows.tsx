import { SelectList } from '../components/forms/select-list';
import { indent } from '../components/theme/style.constants';

/** Any number of rows that can be tapped, as content for a sample. */
export function SampleRows({ count }: { count: number }) {
  const options = Array.from({ length: count }, (_, index) => ({ value: `${index + 1}`, label: `Row ${index + 1}` }));
  return <SelectList options={options} onChange={() => false} style={{ paddingHorizontal: indent.default }} />;
}
