import { useEffect, useId, useRef, type CSSProperties } from 'react';
import { color, fontFamily } from '../theme';
import type { PickerValue, ValuePickerProps } from './ValuePicker';

const height = 220;

/**
 * A list that stays open: arrow keys choose in it, as a wheel does on phones. The browsers' own list is
 * none on most phones, where it closes to one line, and in Safari its rows are too low for a finger.
 */
export function ValuePicker<Value extends PickerValue>(props: ValuePickerProps<Value>) {
  const { items, selectedValue, onValueChange, label } = props;
  const name = useId();
  const list = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const chosen = list.current?.querySelector<HTMLElement>(':checked');
    const row = chosen?.parentElement;
    // The whole sheet would be scrolled, which is still on its way in.
    (chosen ?? list.current?.querySelector('input'))?.focus({ preventScroll: true });
    if (row) list.current?.scrollTo(0, row.offsetTop - (height - row.offsetHeight) / 2);
  }, []);
  return (
    <div ref={list} role="radiogroup" aria-label={label} style={styles.list}>
      {items.map(({ label, value }) => (
        <label
          key={value}
          style={{
            ...styles.row,
            backgroundColor: value === selectedValue ? color.blue10 : undefined,
          }}
        >
          <input
            type="radio"
            name={name}
            checked={value === selectedValue}
            onChange={({ target }) => {
              // Safari doesn't follow the arrow keys.
              target.scrollIntoView({ block: 'nearest' });
              onValueChange(value);
            }}
            style={styles.button}
          />
          {label}
        </label>
      ))}
    </div>
  );
}

const styles = {
  list: {
    position: 'relative',
    boxSizing: 'border-box',
    height,
    padding: '8px 16px',
    overflowY: 'auto',
    color: color.black90,
    font: `16px/24px ${fontFamily.bentonSansBook}`,
    letterSpacing: 0.5,
    textAlign: 'center',
  },
  row: { position: 'relative', display: 'block', padding: '10px 0' },
  /** As large as its row. */
  button: { position: 'absolute', inset: 0, margin: 0, appearance: 'none' },
} satisfies Record<string, CSSProperties>;
