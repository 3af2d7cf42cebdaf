import { useState } from 'react';
import type { NextTaskInputs } from '@/configs/task';
import { BottomSheetStepCreationWrapper } from '@/eav/creation/frame';
import type { ScreenProps } from '@/services/navigation';
import { TaskWithBidAddResultContactModalizeModel } from './TaskWithBidAddResultContactModalizeModel';

export default function TaskWithBidAddResultContactModalize(props: NextTaskInputs & ScreenProps) {
  const [model] = useState(() => new TaskWithBidAddResultContactModalizeModel(props));
  return <BottomSheetStepCreationWrapper model={model} />;
}
