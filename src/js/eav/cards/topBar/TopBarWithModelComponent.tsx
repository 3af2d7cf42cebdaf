import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { TopBar, type TopBarProps } from '@/base/topBar';
import { FadeIn } from '@/components/fadeIn';
import type { TabBarWithModelModel } from './TabBarWithModelModel';

interface Props extends TopBarProps {
  model: TabBarWithModelModel;
  FooterComponent?: ReactNode;
}

/** The shared header, with the content of a model. The children are shown while the model is expanded. */
export const TopBarWithModelComponent = observer(function TopBarWithModelComponent({
  model,
  children,
  FooterComponent,
  ...own
}: Props) {
  const { title, subtitle, titleStyle, showBack, rightButtons, withSeparator, colors, style, contentStyle } =
    model;
  const described = {
    title,
    subtitle,
    titleStyle,
    showBack,
    rightButtons,
    withSeparator,
    colors,
    style,
    contentStyle,
  };
  return (
    <TopBar {...described} backIconColor={model.backIconColor || undefined} {...own}>
      {model.expanded && <FadeIn>{children}</FadeIn>}
      {FooterComponent}
    </TopBar>
  );
});
