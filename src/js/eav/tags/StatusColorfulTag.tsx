import { SvgIcon } from '@/base/icons';
import { ColorfulTag, type ColorfulTagProps } from '@/components/colorfulTag';
import { toTimelineStatusModalize } from '@/eav/sheets';
import type { StatusColorfulTagModel } from './StatusColorfulTagModel';

interface Props extends Omit<ColorfulTagProps, 'model' | 'onPress' | 'children'> {
  model: StatusColorfulTagModel;
  /** The colour of the icon; by default that of the text. */
  strokeColor?: string;
}

/** A record's status; a press shows the status timeline. */
export function StatusColorfulTag({ model, strokeColor, ...tag }: Props) {
  const { currentStatus, statuses, hasStatuses, textColor } = model;
  if (!hasStatuses || !statuses) return <ColorfulTag {...tag} model={model} />;
  return (
    <ColorfulTag {...tag} model={model} onPress={() => toTimelineStatusModalize({ currentStatus, statuses })}>
      <SvgIcon name="Information" width={20} height={20} Stroke={strokeColor ?? textColor} />
    </ColorfulTag>
  );
}
