import { useRef } from 'react';
import { Pressable, ScrollView, Text, View, type ScrollViewInstance } from 'react-native';
import { useCitiesContext } from '../../catalog-data/cities/cities.provider';
import { color, font, HIT_SLOPS, indent, pressableStyle } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { CITY_KEY } from '../../core/storage/preferences.constants';
import { setAsyncStorageData } from '../../core/storage/storage';

type CitiesScrollProps = {
  /** The `linkUnique` of the selected city. */
  visualCity: string;
  setVisualCity: (city: string) => void;
  citiesList: string[];
};

const HIT_SLOP = { top: HIT_SLOPS.default.top, bottom: HIT_SLOPS.default.bottom };

/** A tab for each city. The phone remembers the one that was tapped. */
export function CitiesScroll({ visualCity, setVisualCity, citiesList }: CitiesScrollProps) {
  const cities = useCitiesContext((store) => store.cities);
  const strip = useRef<ScrollViewInstance>(null);
  const styles = useStyles();

  const choose = (city: string) => {
    setVisualCity(city);
    void setAsyncStorageData(CITY_KEY, city);
  };

  return (
    <View role="tablist" style={styles.frame}>
      <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tabs}>
        {citiesList.map((city) => {
          const isShown = city === visualCity;
          return (
            <Pressable
              key={city}
              role="tab"
              aria-selected={isShown}
              hitSlop={HIT_SLOP}
              onPress={() => choose(city)}
              onLayout={
                isShown
                  ? ({ nativeEvent: { layout } }) => strip.current?.scrollTo({ x: layout.x, animated: true })
                  : undefined
              }
              style={(state) => [styles.tab, pressableStyle(state)]}
            >
              <Text style={[styles.name, isShown && styles.nameShown]}>{cities[city]?.name}</Text>
              {isShown && <View style={styles.bar} />}
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const useStyles = createStyle(({ tone }) => ({
  frame: { borderBottomWidth: 1, borderColor: tone.border },
  tabs: { gap: indent.default, paddingHorizontal: indent.default },
  tab: { justifyContent: 'center', height: 40 },
  name: { fontSize: font.defaultFont, color: tone.paleInk },
  nameShown: { color: tone.ink },
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 3,
    borderTopLeftRadius: indent.mini,
    borderTopRightRadius: indent.mini,
    backgroundColor: color.yellowAccent,
  },
}));
