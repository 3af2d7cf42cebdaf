import { useEffect, useRef, useState } from 'react';
import { ApplicationRouteNavigationService } from '@/services/signedIn';
import type { NotificationSection, UserNotification } from '../stores';

export interface NotificationRowInputs {
  section: NotificationSection;
  item: UserNotification;
  isRead: boolean;
  /** Marks the row as read or unread. Never rejects. */
  toggle(): Promise<unknown>;
}

/** How long a row looks pressed after the release. */
const AFTER_PRESS = 100;

/** The actions of a press and a swipe on a row. */
export function useNotificationItem({ section, item, isRead, toggle }: NotificationRowInputs) {
  const [loading, setLoading] = useState(false);
  const [isActionOpen, setActionOpen] = useState(false);
  const [isHeld, setHeld] = useState(false);
  const isMarking = useRef(false);
  const release = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(release.current), []);

  const mark = async () => {
    if (isMarking.current) return;
    isMarking.current = true;
    setLoading(true);
    await toggle();
    isMarking.current = false;
    setLoading(false);
    setActionOpen(false);
  };

  return {
    loading,
    isActionOpen,
    isHighlighted: isHeld || isActionOpen,
    information: `${item.createdAt.format('DATETIME')}  •  ${section.title}`,
    onActionOpen() {
      setActionOpen(true);
      void mark();
    },
    pressHandlers: {
      onPressIn() {
        clearTimeout(release.current);
        setHeld(true);
      },
      onPressOut() {
        release.current = setTimeout(() => setHeld(false), AFTER_PRESS);
      },
      onPress() {
        const { alias, id } = section.target;
        // Only if the app can show the record: else the notification has not been read.
        if (!isRead && ApplicationRouteNavigationService.checkExistAliasInApp(alias)) void mark();
        ApplicationRouteNavigationService.handleEavAlias({
          facade_alias: alias,
          modelId: id,
          notificationType: item.record.type,
        });
      },
    },
  };
}
