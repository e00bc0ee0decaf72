import { ScrollView, Text } from 'react-native';
import { useProductContext } from '../../catalog-data/products/product.provider';
import { AppScreen } from '../../components/frame/app-screen';
import { Heading } from '../../components/text/heading';
import { font, GLOBAL_STYLES, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { CareTable } from './care-table';

/** The materials of the product whose page opened this screen, and how to read its care label. */
export function CompositionAndCareModalScreen() {
  const { i18n } = useLocalesContext();
  const materials = useProductContext(({ product }) => product?.apexMaterials);
  const styles = useStyles();

  return (
    <AppScreen title={i18n._('DJz3VX') /* Склад і догляд */} withClose>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={GLOBAL_STYLES.flex}
        contentContainerStyle={styles.content}
      >
        {materials !== undefined && (
          <Text style={styles.text}>
            <Text style={styles.label}>{i18n._('tJs117') /* Склад */}</Text>
            {`: ${materials}`}
          </Text>
        )}
        <Text style={styles.text}>
          {/* Шукай спеціальний ярлик із символами, пришитими до виробу… */}
          {i18n._('KZjgUH')}
        </Text>
        <Heading level={2}>{i18n._('AQH8KE') /* Рекомендації щодо догляду */}</Heading>
        <CareTable />
      </ScrollView>
    </AppScreen>
  );
}

const useStyles = createStyle(({ tone }) => ({
  content: { gap: indent.default, padding: indent.default },
  text: {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    color: tone.ink,
  },
  label: { fontWeight: 'bold' },
}));
