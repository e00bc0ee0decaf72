import type { RefObject } from 'react';
import { useBoolean } from '../../components/use-boolean';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { DropdownComponent } from '../sections/dropdown-component';
import type { HandleFilterValue } from '../selection/selection.model';
import { PriceRange, type PriceEditor } from './price-range';
import { composeSelectedPriceRangeText } from './price-range.model';

type PriceSelectBlockProps = {
  min?: number;
  max?: number;
  selectedPriceFrom?: number;
  selectedPriceTo?: number;
  editorRef: RefObject<PriceEditor | null>;
  handleFilterValue: HandleFilterValue;
};

export function PriceSelectBlock({
  min = 0,
  max = 19999,
  selectedPriceFrom: from,
  selectedPriceTo: to,
  editorRef,
  handleFilterValue,
}: PriceSelectBlockProps) {
  const { i18n } = useLocalesContext();
  const [isOpen, section] = useBoolean(true);

  const toggle = () => {
    const typed = editorRef.current?.finish() ?? [];
    if (typed.length > 0) handleFilterValue(typed);
    section.toggle();
  };

  // Here, 0 stands for a bound that isn't chosen. With the real `min` and `max`, the summary would also leave out a
  // chosen bound that equals one of them.
  const summary = composeSelectedPriceRangeText({ min: '0', max: '0', from: `${from ?? 0}`, to: `${to ?? 0}` }, i18n);

  return (
    <DropdownComponent
      title={i18n._('DMfJfu') /* Ціна */}
      selectedItems={[summary]}
      shouldBeOpen={isOpen}
      onPress={toggle}
      isHidden={min === max}
    >
      <PriceRange
        ref={editorRef}
        choice={{ min: Math.floor(min), max: Math.ceil(max), from, to }}
        handleFilterValue={handleFilterValue}
      />
    </DropdownComponent>
  );
}
