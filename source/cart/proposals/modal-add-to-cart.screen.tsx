import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MovableView } from '../../components/frame/movable-view';
import { LoaderDots } from '../../components/loading/loader-dots';
import { BottomSheet } from '../../components/sheets/bottom-sheet';
import { useRouteSheet } from '../../components/sheets/use-route-sheet';
import { color, convertHexToRgba, GLOBAL_STYLES } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { ScreenProps } from '../../routing/route.types';
import { CloseButton } from './close-button.block';
import { ComplementaryProducts } from './complementary-products';
import { ProductAddedToCartBlock } from './product-added-to-cart';
import { useProposals, type ProposalsRequest } from './use-proposals';

/** The sheet that opens after a product has been added to the cart, with recommendations for this product. */
export function ModalAddToCartScreen({ route }: ScreenProps<'modalAddToCartScreen'>) {
  const { i18n } = useLocalesContext();
  const insets = useSafeAreaInsets();
  const sheet = useRouteSheet();
  // A request would make the opening animation stutter, so it waits until the sheet is open.
  const [request, setRequest] = useState<ProposalsRequest | null>(null);
  const { sections, isPending } = useProposals(request);

  const hasRows = sections.length > 0;
  const hasManyRows = sections.length > 1;
  const { expand } = sheet;
  useEffect(() => {
    if (hasManyRows) expand();
  }, [hasManyRows, expand]);

  const tone = useTone();
  const block = { backgroundColor: tone.block };
  const rowsGround = { backgroundColor: tone.page };

  return (
    <View style={GLOBAL_STYLES.flex}>
      <BottomSheet
        sheet={sheet}
        label={i18n._('DV5dCt') /* Товар додано */}
        modalTopOffset={insets.top}
        snapPoint={FIRST_STOP + insets.bottom}
        modalStyle={hasRows ? rowsGround : block}
        overlayStyle={styles.veil}
        scrollViewProps={SCROLLING}
        onOpened={() => setRequest(route.params)}
        HeaderComponent={
          <View style={block}>
            <CloseButton onClose={sheet.close} />
          </View>
        }
      >
        <MovableView place={sheet.phase} style={block}>
          <ProductAddedToCartBlock />
        </MovableView>
        <MovableView place={hasRows} restTime={ROWS_REST}>
          {isPending && (
            <View style={styles.dots}>
              <LoaderDots />
            </View>
          )}
          {hasRows && <ComplementaryProducts sections={sections} from="product" />}
        </MovableView>
      </BottomSheet>
    </View>
  );
}

const FIRST_STOP = 610;
/**
 * Milliseconds for which the rows ignore taps after they have appeared. The sheet may move up at that moment, and the
 * customer may be about to tap a button that was there before.
 */
const ROWS_REST = 500;
const SCROLLING = { showsVerticalScrollIndicator: false, contentContainerStyle: { paddingBottom: 100 } };

const styles = StyleSheet.create({
  veil: { backgroundColor: convertHexToRgba(color.darkCartBackground, 0.9) },
  dots: { alignItems: 'center', justifyContent: 'center', height: 250 },
});
