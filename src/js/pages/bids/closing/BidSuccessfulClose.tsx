import { useState } from 'react';
import { FullScreenStepCreationWrapper } from '@/eav/creation/frame';
import { BidSuccessfulCloseModalizeModel, type ClosingProps } from './BidSuccessfulCloseModalizeModel';

export default function BidSuccessfulClose(props: ClosingProps) {
  const [model] = useState(() => new BidSuccessfulCloseModalizeModel(props));
  return <FullScreenStepCreationWrapper model={model} />;
}
