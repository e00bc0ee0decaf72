import { useScrollToTop } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppScreen } from '../../components/frame/app-screen';
import { SCREEN_EDGES } from '../../components/frame/screen-edges.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useSettingsContext } from '../../core/settings/settings.provider';
import { useDragEnd } from '../../platform/scrolling/drag-end';
import { BannerBlock } from '../banners/banner.block';
import { BlockList, type BlockListRef } from '../banners/block-list.block';
import { InfoLineSliderBlock } from '../lines/info-line-slider.block';
import { INFO_LINE_SLIDER_MIN_HEIGHT } from '../lines/info-line.constants';
import { SaleSets } from '../sale-sets/index-sale-sets.block';
import { BrandsIndex } from './brands-index';
import { LastviewedAndBarcode } from './lastviewed-and-barcode';
import { createPileTrigger } from './pile-trigger.model';

/** The home screen, with which the app opens. */
export function IndexScreen() {
  const list = useRef<BlockListRef>(null);
  useScrollToTop(list);
  const [trigger] = useState(createPileTrigger);
  const dragEnd = useDragEnd(trigger.follow);
  // Whether there are announcements is known only once the settings have loaded. Until then, an empty strip reserves
  // their space, so that nothing jumps.
  const isStripAwaited = useSettingsContext(({ settings }) => settings.infoLineData === undefined);
  const backgroundColor = useTone().surface;
  const [height, setHeight] = useState<number>();

  return (
    <AppScreen withoutGoBack withSearch edges={SCREEN_EDGES.top} flatListRef={list}>
      {isStripAwaited ? <View style={[styles.strip, { backgroundColor }]} /> : <InfoLineSliderBlock />}
      <BlockList
        ref={list}
        testID="home"
        {...dragEnd}
        // In a browser, this list has a size of 0 while another tab of the app is open.
        onLayout={({ nativeEvent: { layout } }) => layout.height && setHeight(layout.height)}
        contentContainerStyle={styles.content}
        blocks={[
          { id: 'banners', draw: (isVisible) => <BannerBlock isViewable={isVisible} height={height} /> },
          { id: 'brands', draw: () => <BrandsIndex /> },
          {
            id: 'lastviewedAndBarcode',
            draw: (isVisible) => <LastviewedAndBarcode trigger={trigger} isVisible={isVisible} />,
          },
          { id: 'saleSets', draw: (isVisible) => <SaleSets isVisible={isVisible} shouldShowAll /> },
        ]}
      />
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  strip: { height: INFO_LINE_SLIDER_MIN_HEIGHT },
  content: { paddingBottom: 100 },
});
