import type { OpenDatePicker } from './date-picker.types';
import { makeElement, openDialog } from './dialog.web';

const styles = {
  field: 'border: 0; background: none; color: inherit; font: 500 24px/32px Roboto, sans-serif',
  year: `align-self: start; padding: 8px 0; border: 0; background: none; color: inherit; cursor: pointer;
    font: 500 14px Roboto, sans-serif`,
  grid: 'display: grid; height: 216px; overflow-y: auto; align-content: start',
  cell: `height: 36px; padding: 0; border-radius: 18px; background: none; color: inherit; cursor: pointer;
    font: 14px Roboto, sans-serif`,
};

const twoDigits = (part: number) => String(part).padStart(2, '0');
// Not `toISOString`, which gives the day in Greenwich.
const toFieldText = (date: Date) =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

/** Like the phone's own calendar: a tap on month and year leads over the years and months to another one. */
export const openDatePicker: OpenDatePicker = (options) => {
  const { minimumDate, maximumDate, confirmText, cancelText, onConfirm, onCancel } = options;
  const locale = document.documentElement.lang || navigator.language;
  const format = (date: Date, parts: Intl.DateTimeFormatOptions) => date.toLocaleDateString(locale, parts);
  let chosen = options.value;

  const field = makeElement('input', styles.field);
  field.type = 'date';
  field.min = toFieldText(minimumDate);
  field.max = toFieldText(maximumDate);
  const year = makeElement('button', styles.year);
  const grid = makeElement('div', styles.grid);

  const isAllowed = (date: Date) => toFieldText(date) >= field.min && toFieldText(date) <= field.max;

  const showCells = (
    columns: number,
    cells: { text: string; isChosen: boolean; isOff?: boolean; onPress: () => void }[],
  ) => {
    grid.style.gridTemplateColumns = `repeat(${columns}, 1fr)`;
    const buttons = cells.map(({ text, isChosen, isOff = false, onPress }) => {
      const button = makeElement('button', styles.cell, text);
      button.style.border = isChosen ? '2px solid' : '0';
      button.style.opacity = isOff ? '0.4' : '';
      button.disabled = isOff;
      button.ariaPressed = String(isChosen);
      button.onclick = onPress;
      return button;
    });
    grid.replaceChildren(...buttons);
    buttons.find(({ ariaPressed }) => ariaPressed === 'true')?.scrollIntoView({ block: 'nearest' });
    return buttons;
  };

  const showDays = () => {
    field.value = toFieldText(chosen);
    year.textContent = format(chosen, { month: 'long', year: 'numeric' });
    const [inYear, inMonth] = [chosen.getFullYear(), chosen.getMonth()];
    const amount = new Date(inYear, inMonth + 1, 0).getDate();
    const days = Array.from({ length: amount }, (_, i) => new Date(inYear, inMonth, i + 1));
    const [first] = showCells(
      7,
      days.map((day) => ({
        text: String(day.getDate()),
        isChosen: day.getDate() === chosen.getDate(),
        isOff: !isAllowed(day),
        onPress: () => choose(day),
      })),
    );
    // The week begins on Monday.
    first!.style.gridColumnStart = String(((days[0]!.getDay() + 6) % 7) + 1);
  };

  const choose = (date: Date) => {
    chosen = date < minimumDate ? minimumDate : date > maximumDate ? maximumDate : date;
    showDays();
  };
  const chooseMonth = (inYear: number, month: number) => {
    const lastDay = new Date(inYear, month + 1, 0).getDate();
    choose(new Date(inYear, month, Math.min(chosen.getDate(), lastDay)));
  };

  const showMonths = (inYear: number) =>
    showCells(
      3,
      Array.from({ length: 12 }, (_, month) => ({
        text: format(new Date(inYear, month, 1), { month: 'short' }),
        isChosen: month === chosen.getMonth(),
        onPress: () => chooseMonth(inYear, month),
      })),
    );

  const showYears = () => {
    const [first, last] = [minimumDate.getFullYear(), maximumDate.getFullYear()];
    showCells(
      4,
      Array.from({ length: last - first + 1 }, (_, i) => ({
        text: String(first + i),
        isChosen: first + i === chosen.getFullYear(),
        onPress: () => showMonths(first + i),
      })),
    );
  };

  field.onchange = () => {
    const [inYear, month, day] = field.value.split('-').map(Number);
    if (inYear && month && day) choose(new Date(inYear, month - 1, day));
  };
  year.onclick = showYears;

  const dialog = openDialog(
    [field, year, grid],
    [
      { text: cancelText, onPress: onCancel },
      { text: confirmText, onPress: () => onConfirm(chosen) },
    ],
    onCancel,
  );
  showDays();
  return () => dialog.remove();
};
