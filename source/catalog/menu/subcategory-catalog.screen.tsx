import { ScrollView } from 'react-native';
import { useSectionsContext } from '../../catalog-data/sections/sections.provider';
import { AppScreen } from '../../components/frame/app-screen';
import { SCREEN_EDGES } from '../../components/frame/screen-edges.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { ScreenProps } from '../../routing/route.types';
import { getSectionLinks } from './catalog-links.model';
import { LinkRows } from './link-rows';

export function SubcategoryCatalogScreen({ route: { params } }: ScreenProps<'subcategoryCatalogScreen'>) {
  const { i18n, language } = useLocalesContext();
  const sections = useSectionsContext((store) => store.sections);
  const sectionsList = useSectionsContext((store) => store.sectionsList);
  const links = getSectionLinks(params, language, { sections, sectionsList, i18n });

  return (
    <AppScreen title={params.headerTitle} edges={SCREEN_EDGES.top}>
      <ScrollView showsVerticalScrollIndicator={false}>{links && <LinkRows {...links} />}</ScrollView>
    </AppScreen>
  );
}
