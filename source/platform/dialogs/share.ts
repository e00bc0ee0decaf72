import { Share as ShareSheet } from 'react-native';
import type { Share } from './share.types';

export const share: Share = async (content) => {
  const { action } = await ShareSheet.share(content, { dialogTitle: content.title });
  return action === ShareSheet.sharedAction;
};
