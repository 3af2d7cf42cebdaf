import { useState } from 'react';
import { BottomSheetStepCreationWrapper } from '@/eav/creation/frame';
import {
  type NextTaskProps,
  TaskWithBidAddResultContactModalizeModel,
} from './TaskWithBidAddResultContactModalizeModel';

export default function TaskWithBidAddResultContactModalize(props: NextTaskProps) {
  const [model] = useState(() => new TaskWithBidAddResultContactModalizeModel(props));
  return <BottomSheetStepCreationWrapper model={model} />;
}
