import Svg, { Path } from 'react-native-svg';
import { idCard, passport } from './identity-document.constants';

const OUTLINES = {
  [passport]:
    'M6 2h12a2 2 0 0 1 2 2v16a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2zM12 6a4 4 0 1 0 0 8 4 4 0 0 0 0-8zM8 10h8M9 18h6',
  [idCard]:
    'M3 4h18a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2H3a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2zM8 8a2 2 0 1 0 0 4 2 2 0 0 0 0-4zM5 16c1-2.2 5-2.2 6 0M15 10h4M15 14h4',
};

type IdentityDocumentSignProps = { kind: keyof typeof OUTLINES; width: number; height: number; fill: string };

export function IdentityDocumentSign({ kind, fill, ...size }: IdentityDocumentSignProps) {
  return (
    <Svg aria-hidden {...size} viewBox="0 0 24 24">
      <Path d={OUTLINES[kind]} fill="none" stroke={fill} strokeWidth={1.7} strokeLinecap="round" />
    </Svg>
  );
}
