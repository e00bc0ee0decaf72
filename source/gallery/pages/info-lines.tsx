import { useContext, useState, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { DEVICE_WIDTH, indent } from '../../components/theme/style.constants';
import { settingsContext } from '../../core/settings/settings.provider';
import type { InfoLine } from '../../core/settings/settings.schema';
import { makeStore } from '../../core/stores/store';
import { InfoLineSliderBlock } from '../../index/lines/info-line-slider.block';
import { InfoLineBlock } from '../../index/lines/info-line.block';
import { INFO_LINE_THEME } from '../../index/lines/info-line.constants';
import { Sample } from '../sample';

const texts = [
  ['🚚 *Безкоштовна доставка* від 3000 грн', '/outlet/'],
  ['🔥 Сезонний розпродаж: *знижки до 50 %* на взуття, одяг та спорядження', '/catalog/sections-all/male/'],
  ['🔔 Нові кросівки', '/promotion/klubna-kartka/'],
  ['№ 1 серед спортивних магазинів: *дякуємо, що обираєте нас* уже двадцять років', 'https://example.com/'],
] as const;

const makeLines = (colorThemeId: number, count: number = texts.length): InfoLine[] =>
  texts
    .slice(0, count)
    .map(([text, link], id) => ({ id, type: 'header', colorThemeId, showInHeader: true, text, link }));

/** The strip takes its lines and its colours from the settings. */
function SampleSettings({ lines, children }: PropsWithChildren<{ lines: InfoLine[] }>) {
  const shared = useContext(settingsContext)!;
  const [own] = useState(() => makeStore(null, () => ({ ...shared.getState(), settings: { infoLineData: lines } })));
  return <settingsContext.Provider value={own}>{children}</settingsContext.Provider>;
}

export default function InfoLinesPage() {
  return (
    <>
      <Sample title="several lines that turn" style={styles.wide}>
        <SampleSettings lines={makeLines(3)}>
          <InfoLineSliderBlock />
        </SampleSettings>
        <SampleSettings lines={makeLines(4, 2)}>
          <InfoLineSliderBlock />
        </SampleSettings>
      </Sample>
      <Sample title="one line, in all colours" style={styles.wide}>
        {INFO_LINE_THEME.map((_, theme) => (
          <SampleSettings key={theme} lines={makeLines(theme, 1)}>
            <InfoLineSliderBlock />
          </SampleSettings>
        ))}
      </Sample>
      <Sample title="in a list of goods" style={styles.wide}>
        {INFO_LINE_THEME.flatMap((_, theme) =>
          makeLines(theme)
            .slice(theme % 2 === 0 ? 0 : 2)
            .slice(0, 2)
            .map((line) => (
              <View key={`${theme} ${line.id}`} style={styles.row}>
                <InfoLineBlock infoLine={line} numberOfLines={2} showIn="catalog" />
              </View>
            )),
        )}
        <View style={styles.row}>
          <InfoLineBlock
            infoLine={{ type: 'category-subscribe-line', sectionId: 65, gender: 'female' }}
            numberOfLines={2}
            showIn="catalog"
          />
        </View>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  wide: { width: DEVICE_WIDTH, marginLeft: -indent.default },
  row: { height: 56 },
});
