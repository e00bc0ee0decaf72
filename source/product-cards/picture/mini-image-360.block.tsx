import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { getImageMobile } from '../../components/pictures/image-url';
import { Picture } from '../../components/pictures/picture';
import { color, DEVICE_WIDTH } from '../../components/theme/style.constants';
import { useIsRowInView } from '../visible-rows.provider';
import { Film360 } from './film-360';

type MiniImage360Props = {
  /** Identifies the card's row in a long list. */
  productId: number;
  srcset: string[];
  width?: number;
};

/** A product that turns. While it is out of view, only its first frame is drawn. */
export const MiniImage360Viewer = memo(function MiniImage360Viewer({
  productId,
  srcset,
  width = DEVICE_WIDTH,
}: MiniImage360Props) {
  const isInView = useIsRowInView(productId);
  const isFocused = useIsScreenFocused();
  const square = { width, height: width };

  return (
    <View testID="preview-360" style={[styles.container, square]}>
      <Picture uri={getImageMobile(srcset[0], width, width, false)} {...square} resizeMode="cover" priority="high" />
      {isInView && isFocused && srcset.length > 0 && <Film360 key={srcset.join()} srcset={srcset} width={width} />}
    </View>
  );
});

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: color.grayLighter },
});
