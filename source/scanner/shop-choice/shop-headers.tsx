import { StyleSheet, Text, View } from 'react-native';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { CitiesScroll } from '../../product/shops/cities-scroll.block';

type SelectShopHeaderProps = {
  /** The `linkUnique` of the city whose shops are shown. */
  visualCity: string;
  setVisualCity: (city: string) => void;
  citiesList: string[];
};

export const SelectShopHeader = (cities: SelectShopHeaderProps) => (
  <View>
    <SelectStoreSubHeading />
    <CitiesScroll {...cities} />
  </View>
);

export const ConfirmShopHeader = () => <SelectStoreSubHeading />;

export function SelectStoreSubHeading() {
  const { i18n } = useLocalesContext();
  const { ink } = useTone();
  return (
    <Text style={[styles.subHeading, { color: ink }]}>
      {i18n._('SP/X9W') /* Щоб почати сканування оберіть магазин в якому знаходитесь */}
    </Text>
  );
}

const styles = StyleSheet.create({
  subHeading: {
    paddingHorizontal: indent.default,
    paddingBottom: indent.doubleMiddle,
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    textAlign: 'center',
  },
});
