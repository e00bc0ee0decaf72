import { StyleSheet, Text, View } from 'react-native';
import { getProductTopLevelType } from '../../../catalog-data/products/product.model';
import { useSectionsContext } from '../../../catalog-data/sections/sections.provider';
import { Heading } from '../../../components/text/heading';
import { color, font, GLOBAL_STYLES, indent, lineHeight } from '../../../components/theme/style.constants';
import { useColorValue, useTone } from '../../../components/theme/theme.provider';
import { appConfig } from '../../../core/config';
import { useLocalesContext } from '../../../core/languages/locales.provider';
import { Navigation } from '../../../routing/navigation.model';
import { BodyPicture } from './body-picture';
import { figures } from './figures';
import { FootPicture } from './foot-picture';
import { StepNumber } from './step-number';

const clothesSteps = [
  ['RPqi5S', '3ZADIB'], // Зріст
  ['TrkGdn', 'IttC4B'], // Обхват голови
  ['Av2inc', 'S0cTdg'], // Обхват грудей
  ['H1LOX1', 'xALaRQ'], // Окружність талії
  ['hY09Kk', '99uvek'], // Обхват стегон
] as const;

type SizesDescriptionBlockProps = { productSectionId: number; productSex: string };

/** Explains how to take the measurements that this kind of product needs. */
export function SizesDescriptionBlock({ productSectionId, productSex }: SizesDescriptionBlockProps) {
  const { i18n } = useLocalesContext();
  const sections = useSectionsContext((store) => store.sections);
  const { isShoes, isClothes } = getProductTopLevelType({ productSectionId, sections });
  const figure = isClothes && figures[productSex];
  const label = i18n._('j4ufup'); // Як визначити свій розмір
  return (
    <View style={styles.block}>
      {isShoes && <FootPicture label={label} />}
      {figure && <BodyPicture figure={figure} label={label} names={clothesSteps.map(([name]) => i18n._(name))} />}
      <SizesDescriptionList type={isShoes ? 'shoes' : isClothes ? 'clothes' : ''} />
    </View>
  );
}

function SizesDescriptionList({ type }: { type: 'shoes' | 'clothes' | '' }) {
  const { i18n } = useLocalesContext();
  const ink = { color: useTone().ink };
  return (
    <>
      {type === 'clothes' &&
        clothesSteps.map(([name, text], place) => (
          <View key={name} style={styles.step}>
            <View style={styles.stepName}>
              <StepNumber value={place + 1} />
              <Heading level={3}>{i18n._(name)}</Heading>
            </View>
            <Text style={[styles.text, ink]}>{i18n._(text)}</Text>
          </View>
        ))}
      {type === 'shoes' && (
        <View style={styles.step}>
          <Heading level={3}>{i18n._('j4ufup') /* Як визначити свій розмір */}</Heading>
          <Text style={[styles.text, ink]}>{i18n._('QcXFJT') /* Щоб правильно підібрати розмір взуття… */}</Text>
        </View>
      )}
      <SizesPageLink />
    </>
  );
}

const SIZES_PAGE_URL = '/static/yak-obrati-pravilniy-rozmir/';

function SizesPageLink() {
  const { i18n, language } = useLocalesContext();
  const ink = { color: useTone().ink };
  const backgroundColor = useColorValue(color.attentionInfoBlock, color.colorDiscountsBgDarkBlue);
  const openPage = () => Navigation.navigateByURL(`${appConfig.appUrl}/${language}${SIZES_PAGE_URL}`, i18n);
  return (
    <View style={[styles.notice, { backgroundColor }]}>
      <Text style={styles.finger}>☝️</Text>
      <View style={GLOBAL_STYLES.flex}>
        <Text style={[styles.text, styles.bold, ink]}>{i18n._('juOtAx') /* Досі маєш сумніви у вимірах? */}</Text>
        <Text style={[styles.text, ink]}>
          {i18n._('itz/15') /* Дізнайся, */}{' '}
          <Text role="link" onPress={() => void openPage()} style={styles.link}>
            {i18n._('YnCT+3') /* як правильно вибрати розмір */}
          </Text>
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: indent.default },
  step: { gap: indent.small },
  stepName: { flexDirection: 'row', alignItems: 'center', gap: indent.medial },
  text: { fontSize: font.preDefaultFont, lineHeight: lineHeight.preDefault },
  bold: { fontWeight: '700' },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: indent.doubleMiddle,
    padding: indent.doubleMiddle,
    borderRadius: indent.medial,
  },
  finger: { fontSize: 24 },
  link: { textDecorationLine: 'underline' },
});
