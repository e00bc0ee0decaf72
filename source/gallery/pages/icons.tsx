import { Pressable, StyleSheet, Text, View } from 'react-native';
import { AnimatedLeftRounded } from '../../components/icons/animated-left-rounded';
import { ArrowLeftRounded, Icon } from '../../components/icons/icon';
import { labels } from '../../components/icons/labels';
import { logos } from '../../components/icons/logos';
import { marks } from '../../components/icons/marks';
import { signs } from '../../components/icons/signs';
import { color, indent, SMALL_DEVICE } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useBoolean } from '../../components/use-boolean';
import { Sample } from '../sample';

export default function IconsPage() {
  const caption = { color: useTone().paleInk };
  const [isGrown, grown] = useBoolean();
  return (
    <>
      {Object.entries({ signs, marks, labels, logos }).map(([title, group]) => (
        <Sample key={title} title={title} row style={styles.group}>
          {Object.keys(group).map((name) => (
            <View key={name} testID="icon" style={[styles.cell, group === signs ? styles.quarter : styles.third]}>
              <View style={[styles.ground, name.endsWith('White') && styles.darkGround]}>
                <Icon name={name} height={24} />
              </View>
              <Text style={[styles.name, caption]}>{name}</Text>
            </View>
          ))}
        </Sample>
      ))}
      <Sample title="sizes, fill and stroke" row>
        {[12, 16, 24, 48, 100].map((size) => (
          <Icon key={size} name="basket-smile" width={size} />
        ))}
        <Icon name="starFill" fill={color.orange} />
        <Icon name="heart" fill={color.alertLight} stroke={color.alert} />
        <Icon name="zelvoraLogo" width={300} />
      </Sample>
      <Sample title="the arrow by itself, and one that changes at a tap" row>
        <ArrowLeftRounded />
        <Pressable testID="changing-arrow" onPress={grown.toggle}>
          <AnimatedLeftRounded fill={isGrown ? color.green : color.orange} width={isGrown ? 48 : 24} />
        </Pressable>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  group: { columnGap: 0 },
  cell: { alignItems: 'center', gap: indent.small },
  quarter: { width: '25%' },
  third: { minWidth: '33.3%' },
  ground: { padding: indent.small, borderRadius: indent.small },
  darkGround: { backgroundColor: color.colorBlockColorPrimary },
  name: { fontSize: SMALL_DEVICE ? 8 : 9 },
});
