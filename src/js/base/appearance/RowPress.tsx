import { useId } from 'react';
import { Platform, Pressable, type PressableProps, StyleSheet, View, type ViewProps } from 'react-native';

// In a browser, presses pass through the content of the row, except for its controls: see `index.html`.
const overRow = { dataSet: { overRow: '' } } as ViewProps;

// On a phone a plain view cannot label another one. The screen reader reads the row's texts next.
const plainLabel = Platform.select({ web: undefined, default: 'Открыть' });

/**
 * A pressable row that holds buttons. A screen reader does not look into a button, so the row's role and name go to an
 * empty sibling beneath its content. Without a `role` it is an ordinary pressable.
 */
export function RowPress({ role, children, ...props }: PressableProps) {
  const { 'aria-label': label, 'aria-checked': checked, 'aria-expanded': expanded, ...press } = props;
  const contentId = useId();
  const disabled = Boolean(press.disabled);
  return (
    <Pressable {...press} accessible={false} tabIndex={-1}>
      {(state) => (
        <>
          {role && (
            // Clicks and keys on this view bubble to the pressable around it.
            <View
              accessible
              role={role}
              tabIndex={disabled ? -1 : 0}
              aria-label={label ?? plainLabel}
              aria-labelledby={label ? undefined : contentId}
              aria-checked={checked}
              aria-expanded={expanded}
              aria-disabled={disabled}
              accessibilityActions={activate}
              onAccessibilityAction={(event) => !disabled && press.onPress?.(event as never)}
              style={styles.press}
            />
          )}
          <View id={contentId} {...(role && overRow)} style={styles.content}>
            {typeof children === 'function' ? children(state) : children}
          </View>
        </>
      )}
    </Pressable>
  );
}

const activate = [{ name: 'activate' }];

const styles = StyleSheet.create({
  press: { ...StyleSheet.absoluteFill, cursor: 'pointer' },
  content: { display: 'contents' },
});
