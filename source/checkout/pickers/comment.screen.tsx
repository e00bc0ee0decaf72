import type { ScreenProps } from '../../routing/route.types';

export const CommentScreen = (_props: ScreenProps<'commentScreen'>) => null;
