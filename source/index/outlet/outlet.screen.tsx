import { useEffect, useMemo, useRef, type ComponentRef, type RefObject } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useReferenceData } from '../../catalog-data/reference/use-reference-data';
import { useSizesGridContext } from '../../catalog-data/sizes/sizes-grid.provider';
import { AppScreen } from '../../components/frame/app-screen';
import { SCREEN_EDGES } from '../../components/frame/screen-edges.constants';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { LoadFailedBlock } from '../../components/loading/load-failed.block';
import { Loader } from '../../components/loading/loader';
import { Heading } from '../../components/text/heading';
import { indent } from '../../components/theme/style.constants';
import { isRefusal, unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useSettingsContext } from '../../core/settings/settings.provider';
import { joinLoads, useLoad } from '../../core/stores/use-load';
import { useToaster } from '../../core/toaster/toaster.provider';
import { getOutletSections } from './outlet.model';
import { OutletProvider, useOutletContext } from './outlet.provider';
import { ProductsDropdown } from './products-dropdown';

/** The sizes that the outlet still has for the chosen gender, by section. */
export function OutletScreen() {
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null);
  return (
    <AppScreen title="OUTLET" red withImg withSearch scrollRef={scrollRef} edges={SCREEN_EDGES.top}>
      <OutletProvider>
        <OutletSections scrollRef={scrollRef} />
      </OutletProvider>
    </AppScreen>
  );
}

function OutletSections({ scrollRef }: { scrollRef: RefObject<ComponentRef<typeof ScrollView> | null> }) {
  const { i18n } = useLocalesContext();
  const outlet = useOutletContext((store) => store.outlet);
  const manualSizes = useSizesGridContext((store) => store.manualSizes);
  const gender = useSettingsContext((store) => store.mobileViewGender);
  const { error, isLoading, reload } = joinLoads(useOutletLoad(), useReferenceData('getManualSizes'));
  const sections = useMemo(
    () => outlet && manualSizes && getOutletSections(outlet, gender, manualSizes),
    [outlet, manualSizes, gender],
  );

  if (error) {
    return (
      <LoadFailedBlock
        error={error}
        isLoading={isLoading}
        retryText={i18n._('nuijKr') /* Оновити */}
        onRetry={reload}
      />
    );
  }
  if (!sections) return <Loader fullsScreen hideTitle />;
  if (sections.length === 0) {
    return (
      <Heading level={2} center styleView={styles.empty}>
        {i18n._('puN3r4') /* Розміри відсутні */}
      </Heading>
    );
  }
  return (
    <ScrollView key={gender} ref={scrollRef} showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
      {sections.map((section) => (
        <ProductsDropdown key={`${section.id} ${section.unique}`} gender={gender} section={section} />
      ))}
    </ScrollView>
  );
}

/**
 * Loads the outlet. Returns only errors that a retry may fix. If the shop itself refuses the request, the app-wide
 * error screen opens instead, but only while the customer is on this screen.
 */
function useOutletLoad() {
  const getOutlet = useOutletContext((store) => store.getOutlet);
  const fatal = useToaster((toaster) => toaster.fatal);
  const isFocused = useIsScreenFocused();
  const { error, isLoading, reload } = useLoad(getOutlet, [getOutlet], (error) =>
    logger.warn(unknownToError(error).addScope('getOutletConstructor [outlet.screen]')),
  );

  const isRefused = error !== null && isRefusal(error);
  useEffect(() => {
    if (isRefused && isFocused) fatal(error);
  }, [error, isRefused, isFocused, fatal]);

  return { error: isRefused ? null : error, isLoading, reload };
}

const styles = StyleSheet.create({
  empty: { flex: 1, justifyContent: 'center', padding: indent.extraLarge },
  list: { paddingHorizontal: indent.default, paddingBottom: indent.big },
});
