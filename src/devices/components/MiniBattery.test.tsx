import { render } from '@testing-library/react';
import { colors } from '../../resources/colors';
import { MiniBattery } from './MiniBattery';

const rgb = (hex: string) =>
  `rgb(${[1, 3, 5].map(at => Number.parseInt(hex.slice(at, at + 2), 16)).join(', ')})`;

const bars = (value: number, color: string) => {
  const { container } = render(<MiniBattery value={value} />);
  return [...container.querySelectorAll<HTMLElement>('[style*="background-color"]')].filter(
    ({ style }) => style.backgroundColor === rgb(color),
  ).length;
};

it.each([
  [0, 0, 0],
  [5, 1, 0],
  [6, 0, 1],
  [30, 0, 2],
  [90, 0, 5],
  [100, 0, 5],
])('shows %d percent', (value, red, green) => {
  expect([bars(value, colors.red2), bars(value, colors.green)]).toEqual([red, green]);
});

it('shows the volts of a vehicle', () => {
  const text = (value?: number) => render(<MiniBattery isVehicle value={value} />).container;
  expect(text(12.46).textContent).toBe('12.5V');
  expect(text().textContent).toBe('-V');
});
