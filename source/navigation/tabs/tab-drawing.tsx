import Svg, { Path } from 'react-native-svg';
import { TAB_BAR_ICON_SIZE, type TabName } from '../../routing/tabs.constants';

const tile = (x: number, y: number) =>
  `M${x + 1.5} ${y}h4a1.5 1.5 0 0 1 1.5 1.5v4a1.5 1.5 0 0 1-1.5 1.5h-4a1.5 1.5 0 0 1-1.5-1.5v-4a1.5 1.5 0 0 1 1.5-1.5z`;
const dot = (x: number) => `M${x} 9.8a2.2 2.2 0 1 0 0 4.4a2.2 2.2 0 1 0 0-4.4z`;

/** `body` is an outline that is filled on the selected tab. `line` is never filled. */
const drawings: Record<TabName, { body: string; line?: string }> = {
  indexTab: { body: 'M3.5 10.3 12 3l8.5 7.3V20a1 1 0 0 1-1 1H15v-6.5H9V21H4.5a1 1 0 0 1-1-1z' },
  favorite: {
    body: 'M12 20.5C6 16.4 2.5 12.9 2.5 8.9A4.9 4.9 0 0 1 7.4 4c1.9 0 3.5 1 4.6 2.7C13.1 5 14.7 4 16.6 4a4.9 4.9 0 0 1 4.9 4.9c0 4-3.5 7.5-9.5 11.6z',
  },
  catalogTab: { body: tile(3.5, 3.5) + tile(13.5, 3.5) + tile(3.5, 13.5) + tile(13.5, 13.5) },
  cartTab: {
    body: 'M2.8 9.5h18.4l-2.1 9.8a1.5 1.5 0 0 1-1.5 1.2H6.4a1.5 1.5 0 0 1-1.5-1.2z',
    line: 'M7.5 9.5l3-6M16.5 9.5l-3-6',
  },
  profileTab: { body: dot(4.5) + dot(12) + dot(19.5) },
};

export function TabDrawing({ name, isSelected, fill }: { name: TabName; isSelected: boolean; fill: string }) {
  const { body, line } = drawings[name];
  const pen = { stroke: fill, strokeWidth: 1.5, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    <Svg aria-hidden width={TAB_BAR_ICON_SIZE} height={TAB_BAR_ICON_SIZE} viewBox="0 0 24 24">
      <Path d={body} fill={isSelected ? fill : 'none'} {...pen} />
      {line && <Path d={line} fill="none" {...pen} />}
    </Svg>
  );
}
