import { useEffect, useRef } from 'react';
import { color, fontFamily } from '../theme';
import type { PickerValue, ValuePickerProps } from './ValuePicker';

const chosenRow = `linear-gradient(${color.blue10}, ${color.blue10})`;

/** A list that stays open: arrow keys and typed letters choose in it, as a wheel does on phones. */
export function ValuePicker<Value extends PickerValue>(props: ValuePickerProps<Value>) {
  const { items, selectedValue, onValueChange, label } = props;
  const list = useRef<HTMLSelectElement>(null);
  useEffect(() => list.current?.focus(), []);
  return (
    <select
      ref={list}
      aria-label={label}
      size={Math.max(2, items.length)}
      value={items.findIndex(({ value }) => value === selectedValue)}
      onChange={({ target }) => {
        const chosen = items[Number(target.value)];
        if (chosen) onValueChange(chosen.value);
      }}
      style={{
        height: 220,
        padding: '8px 16px',
        border: 0,
        outline: 0,
        overflowY: 'auto',
        background: color.white,
        color: color.black90,
        font: `16px/24px ${fontFamily.bentonSansBook}`,
        letterSpacing: 0.5,
      }}
    >
      {items.map(({ label, value }, index) => (
        <option
          key={value}
          value={index}
          style={{
            padding: '10px 0',
            textAlign: 'center',
            WebkitTextFillColor: color.black90,
            // Only a picture covers the system's own colour of a chosen row.
            backgroundImage: value === selectedValue ? chosenRow : undefined,
          }}
        >
          {label}
        </option>
      ))}
    </select>
  );
}
