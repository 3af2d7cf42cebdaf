/*
 * Opens the calculator as a full-screen modal: it creates the model from the navigation props,
 * starts loading and leaves the drawing to the shared wrapper.
 */
import { useEffect, useState } from 'react';
import type { MortgageCalculatorInputs } from '@/configs/mortgage-lead/openers';
import { FullScreenStepCreationWrapper } from '@/eav/creation/frame';
import type { ScreenProps } from '@/services/navigation';
import { MortgageCalculatorModalizeModel } from './MortgageCalculatorModalizeModel';

export default function MortageCalculatorModalize(props: MortgageCalculatorInputs & ScreenProps) {
  // The initializer runs on mount only, so later renders keep the same model and the answers in
  // it.
  const [model] = useState(() => new MortgageCalculatorModalizeModel(props));
  // React would take a returned promise for a cleanup function, so void discards it.
  useEffect(() => void model.init(), [model]);
  return <FullScreenStepCreationWrapper model={model} />;
}
