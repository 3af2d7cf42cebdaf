import { createContext, use } from 'react';
import * as Kit from 'react-native';
import { ColorTheme } from '@/theme';
import type * as Declared from './text';

const black = { color: ColorTheme.BLACK };

/** Whether a text lies in another one, whose colour it then has. */
const InText = createContext(false);

export const Text: typeof Declared.Text = ({ style, children, ...props }) => {
  const inherited = use(InText) ? undefined : black;
  return (
    <Kit.Text allowFontScaling={false} {...props} style={style ?? inherited}>
      {typeof children === 'string' ? children : <InText value>{children}</InText>}
    </Kit.Text>
  );
};

export const TextInput: typeof Declared.TextInput = (props) => (
  <Kit.TextInput allowFontScaling={false} {...props} />
);
