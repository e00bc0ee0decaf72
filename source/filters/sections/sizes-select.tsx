import { memo } from 'react';
import { Text } from 'react-native';
import type { SizeManual } from '../../catalog-data/filter/filter.schema';
import { useBoolean } from '../../components/use-boolean';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { DropdownComponent } from './dropdown-component';
import { DropdownItem, useDropdownItemStyles } from './dropdown-item';
import type { SectionProps } from './options-section';

type SizesSelectBlockProps = SectionProps & {
  title: string;
  isShoes?: boolean;
  /** The sizes of one family: shoes, clothes or accessories. */
  sizesManualsSection: SizeManual[];
  /** The chosen sizes of all families. A letter size that two families share counts as one choice. */
  selectedFilterSizes?: string[];
};

export function SizesSelectBlock({
  isShoes,
  sizesManualsSection: family,
  selectedFilterSizes = [],
  handleFilterValue,
  ...frame
}: SizesSelectBlockProps) {
  const { i18n } = useLocalesContext();
  const [isOpen, section] = useBoolean();
  const chosen = selectedFilterSizes.filter((size) => family.some(({ worldSize }) => worldSize === size));

  return (
    <DropdownComponent
      {...frame}
      selectedItems={chosen.map((size) => (isShoes ? i18n._('FJwNIR', { size }) /* 27 см */ : size))}
      shouldBeOpen={isOpen}
      onPress={section.toggle}
      isHidden={family.length === 0}
    >
      {family.map(({ sectionId, worldSize, euroSizes }) => (
        <SizeRow
          key={`${sectionId} ${worldSize}`}
          worldSize={worldSize}
          label={isShoes ? i18n._('m8EF2l', { worldSize }) /* 27 см */ : worldSize}
          euroSizes={euroSizes.map((size) => `EUR ${size}`).join(', ')}
          isChosen={chosen.includes(worldSize)}
          handleFilterValue={handleFilterValue}
        />
      ))}
    </DropdownComponent>
  );
}

type SizeRowProps = Pick<SectionProps, 'handleFilterValue'> &
  Record<'worldSize' | 'label' | 'euroSizes', string> & { isChosen: boolean };

const SizeRow = memo(function SizeRow({ worldSize, label, euroSizes, isChosen, handleFilterValue }: SizeRowProps) {
  const styles = useDropdownItemStyles();
  return (
    <DropdownItem
      value={label}
      isSelectedItem={isChosen}
      onPress={() => handleFilterValue([{ name: 'sizes', value: worldSize, checked: !isChosen }])}
    >
      {euroSizes !== '' && (
        <Text numberOfLines={1} style={[styles.label, styles.grey, styles.tail, isChosen && styles.chosen]}>
          {`(${euroSizes})`}
        </Text>
      )}
    </DropdownItem>
  );
});
