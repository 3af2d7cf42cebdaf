import { haptics } from '@/platform/haptics';

const variants = { NotificationReadAction: haptics.mediumImpact, MessageSelect: haptics.mediumImpact };

export const HapticFeedbackService = {
  trigger: ({ variant }: { variant: keyof typeof variants }) => variants[variant](),
};
