import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { RefundProduct } from '../../catalog-data/products/order-product.schema';
import { CheckboxSquare } from '../../components/forms/checkbox-square';
import { indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { ProductOrderBlock, ProductOrderWrap } from './product-order-block';
import type { RefundChoice, RefundGroup, RefundSections } from './refund-lines.model';
import { useRefundStyles } from './refund.styles';

type RefundProductsProps = {
  sections: RefundSections;
  choice: RefundChoice;
  onChoose: (choice: RefundChoice) => void;
};

const toggle = <Item,>(list: Item[], item: Item) =>
  list.includes(item) ? list.filter((other) => other !== item) : [...list, item];

/** The products that can be returned, and below them those that can't, with the reason. */
export const RefundProducts = memo(function RefundProducts({ sections, choice, onChoose }: RefundProductsProps) {
  const { i18n } = useLocalesContext();
  const { singles, groups } = choice;
  return (
    <View style={styles.list}>
      {sections.singleProducts.map((product, place) => (
        <ProductOrderWrap key={place}>
          <ProductOrderBlock
            product={product}
            checked={singles.includes(place)}
            onPress={() => onChoose({ groups, singles: toggle(singles, place) })}
          />
        </ProductOrderWrap>
      ))}
      {sections.productGroups.map((group) => (
        <Group
          key={group.groupId}
          group={group}
          isChosen={groups.includes(group.groupId)}
          onToggle={() => onChoose({ singles, groups: toggle(groups, group.groupId) })}
        />
      ))}
      <ClosedLines
        title={i18n._('p6zQ/t') /* Товар вже оформлено на повернення */}
        lines={sections.productsAlreadyReturn}
      />
      <ClosedLines
        title={i18n._('/Kk8B8') /* Товар не підлягає поверненню */}
        lines={sections.productsNotAvailableForReturn}
      />
    </View>
  );
});

type GroupProps = { group: RefundGroup; isChosen: boolean; onToggle: () => void };

function Group({ group: { products }, isChosen, onToggle }: GroupProps) {
  const { i18n } = useLocalesContext();
  const refundStyles = useRefundStyles();
  // Обрати … товари
  const label = `${i18n._('gd4kLE')} ${i18n._('/ScW2o', { 0: products.length })}`;
  return (
    <ProductOrderWrap title={i18n._('Pb24d0') /* Товари можна повернути лише разом */}>
      <View style={styles.choice}>
        <CheckboxSquare aria-label={label} checked={isChosen} onPress={onToggle} />
        <Text style={refundStyles.text} onPress={onToggle}>
          {label}
        </Text>
      </View>
      {products.map((product, place) => (
        <ProductOrderBlock key={place} product={product} showCheckbox={false} />
      ))}
    </ProductOrderWrap>
  );
}

const ClosedLines = ({ title, lines }: { title: string; lines: RefundProduct[] }) =>
  lines.length > 0 && (
    <ProductOrderWrap title={title}>
      {lines.map((product, place) => (
        <ProductOrderBlock key={place} product={product} close />
      ))}
    </ProductOrderWrap>
  );

const styles = StyleSheet.create({
  list: { gap: indent.doubleMiddle },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: indent.doubleMiddle,
    paddingTop: indent.doubleMiddle,
    paddingHorizontal: indent.doubleMiddle,
  },
});
