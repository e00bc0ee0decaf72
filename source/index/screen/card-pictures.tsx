import type { PropsWithChildren } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { color } from '../../components/theme/style.constants';
import { useColorValue } from '../../components/theme/theme.provider';

/** The widths of bars and gaps, alternating. A thick line with these dashes looks like a barcode. */
const BARCODE = '2 1 1 1 3 1 1 2 2 1 1 1 1 2';

const Picture = ({ children }: PropsWithChildren) => (
  <Svg aria-hidden width={57} height={57} viewBox="0 0 57 57">
    {children}
  </Svg>
);

/** A club card with a percent sign. */
export function ClubCardPicture() {
  const back = useColorValue(color.graphite, color.colorBlockGrayMiddle);
  return (
    <Picture>
      <Rect x={9} y={13} width={42} height={28} rx={4} fill={back} transform="rotate(9 30 27)" />
      <G transform="rotate(-7 27 34)">
        <Rect x={4} y={20} width={45} height={30} rx={4} fill={color.yellowAccent} />
        <Path d="M31 20h14a4 4 0 0 1 4 4v22a4 4 0 0 1-4 4H17z" fill={color.warningBadgeColor} opacity={0.5} />
        <Path d="M10 26h9l-8 8h9" fill="none" stroke={color.dark} strokeWidth={2.5} />
        <Path d="M9 43h20" stroke={color.dark} strokeWidth={6} strokeDasharray={BARCODE} />
      </G>
      <Circle cx={45} cy={14} r={10} fill={color.red} />
      <Path d="M41 18l8-8" stroke={color.white} strokeWidth={1.8} strokeLinecap="round" />
      <Path
        d="M41.5 9a1.7 1.7 0 1 0 .01 0zM48.5 15.6a1.7 1.7 0 1 0 .01 0z"
        fill="none"
        stroke={color.white}
        strokeWidth={1.6}
      />
    </Picture>
  );
}

/** A phone that scans a product's label. */
export function ScannerPicture() {
  const body = useColorValue(color.graphite, color.colorBlockGrayMiddle);
  return (
    <Picture>
      <Rect x={13} y={2} width={31} height={53} rx={5} fill={body} />
      <Rect x={16} y={7} width={25} height={41} rx={2} fill={color.grayLighter} />
      <Rect x={19} y={17} width={19} height={21} rx={2} fill={color.yellowAccent} />
      <Path d="M21 25h15" stroke={color.dark} strokeWidth={11} strokeDasharray={BARCODE} />
      <Path d="M21 34h10" stroke={color.dark} strokeWidth={1.5} />
      <Path d="M5 27.5h47" stroke={color.red} strokeWidth={7} strokeLinecap="round" opacity={0.22} />
      <Path d="M5 27.5h47" stroke={color.red} strokeWidth={2} strokeLinecap="round" />
      <Circle cx={28.5} cy={51.5} r={1.5} fill={color.grayLighter} />
    </Picture>
  );
}
