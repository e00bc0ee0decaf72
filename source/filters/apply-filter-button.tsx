import { StyleSheet, View } from 'react-native';
import { Button } from '../components/buttons/button';
import { ButtonText } from '../components/buttons/button-text';
import { color, indent } from '../components/theme/style.constants';
import { useColorValue } from '../components/theme/theme.provider';
import { useLocalesContext } from '../core/languages/locales.provider';

type ApplyFilterButtonProps = { productsCount?: number; isLoading?: boolean; handleApplyFilters?: () => void };

export function ApplyFilterButton({ productsCount, isLoading, handleApplyFilters }: ApplyFilterButtonProps) {
  const { i18n } = useLocalesContext();
  const borderTopColor = useColorValue(color.grayLight, color.colorBlockColorPrimary);
  const goods =
    productsCount !== undefined && productsCount >= 0
      ? `${productsCount} ${i18n._('0zwb/0', { productsCount })}` // товар, товари, товарів
      : ` ${i18n._('qj/hAd')}`; // товари

  return (
    <View style={[styles.strip, { borderTopColor }]}>
      <Button secondary testID="apply-filters" isProgress={isLoading} onPress={() => handleApplyFilters?.()}>
        <ButtonText>{`${i18n._('maeyln') /* Показати */} ${goods}`}</ButtonText>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { paddingHorizontal: indent.default, paddingVertical: indent.doubleMiddle, borderTopWidth: 1 },
});
