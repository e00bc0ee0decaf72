import { NeedsReference } from '../../catalog-data/reference/needs-reference.block';
import { useSectionsContext } from '../../catalog-data/sections/sections.provider';
import { AppScreen } from '../../components/frame/app-screen';
import { SCREEN_EDGES } from '../../components/frame/screen-edges.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { BlockList } from '../../index/banners/block-list.block';
import { SaleSets } from '../../index/sale-sets/index-sale-sets.block';
import type { ScreenProps } from '../../routing/route.types';
import { getSectionLinks } from './catalog-links.model';
import { LinkRows } from './link-rows';

export function SubcategoryCatalogScreen({ route: { params } }: ScreenProps<'subcategoryCatalogScreen'>) {
  const { i18n, language } = useLocalesContext();
  const sections = useSectionsContext((store) => store.sections);
  const sectionsList = useSectionsContext((store) => store.sectionsList);
  const section = sections[params.sectionId]?.unique;
  const links = getSectionLinks(params, language, { sections, sectionsList, i18n });

  return (
    <AppScreen title={params.headerTitle} edges={SCREEN_EDGES.top}>
      <NeedsReference loads={['getSections']}>
        {links && (
          <BlockList
            blocks={[
              { id: 'links', draw: () => <LinkRows {...links} /> },
              { id: 'saleSets', draw: (isVisible) => <SaleSets section={section} isVisible={isVisible} /> },
            ]}
          />
        )}
      </NeedsReference>
    </AppScreen>
  );
}
