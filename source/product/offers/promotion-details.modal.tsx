type PromotionDetailsProps = { isOpen: boolean; unique?: string | null; onClose?: () => void };

export const PromotionDetailsScreen = (_props: PromotionDetailsProps) => null;
