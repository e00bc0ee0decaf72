import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/icons/icon';
import { color, DEVICE_WIDTH, indent } from '../../components/theme/style.constants';
import type { Slide } from './slides.model';

/** Marks that show which slide is in view, and which types of slides there are. */
export function SlideMarks({ slides, current }: { slides: readonly Slide[]; current: number }) {
  const getColor = (isCurrent: boolean) => (isCurrent ? color.dark : color.grayLight);
  const reviewPlace = slides.findIndex(({ type }) => type === 'video');
  return (
    <View testID="slide-marks" style={styles.row}>
      {slides.map(({ type }, place) => {
        const fill = getColor(place === current);
        if (type === '360') return <Icon key={place} name="icon360" width={16} height={16} fill={fill} />;
        if (type === 'overview') return <Icon key={place} name="play" width={6} height={6} fill={fill} />;
        return <View key={place} style={[styles.dot, { backgroundColor: fill }]} />;
      })}
      {reviewPlace >= 0 && <Icon name="video" width={13} height={13} fill={getColor(reviewPlace === current)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: 0.92 * DEVICE_WIDTH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: indent.small,
    height: 22,
    paddingHorizontal: indent.medial,
    borderRadius: indent.big,
    backgroundColor: color.white,
    pointerEvents: 'none',
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
