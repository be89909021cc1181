import type { CoolAutomationUnit } from '../records';

type Unit = CoolAutomationUnit;
type Codes<Value> = Record<number, Value | undefined>;

/* The thermostat cloud writes each setting as a number. */
export const operationStatusDecoded: Codes<boolean> = { 1: true, 2: false };
export const operationModeDecoded: Codes<Unit['mode']> = { 0: 'Cool', 1: 'Heat', 5: 'Fan' };
export const swingModeDecoded: Codes<Unit['airFlow']> = {
  0: 'vertical',
  2: '45',
  4: 'horizontal',
  5: 'auto',
  6: 'off',
};
export const fanModeDecoded: Codes<Unit['fanSpeed']> = { 0: 'Low', 1: 'Medium', 2: 'High' };

export const codeOf = <Value>(codes: Codes<Value>, value: Value) =>
  Number(Object.keys(codes).find((code) => codes[Number(code)] === value));

/** A unit as the cloud lists it, under its id. */
export type CloudUnit = {
  name: string;
  activeOperationStatus: number;
  activeSetpoint?: number | string | null;
  activeOperationMode: number;
  activeSwingMode: number;
  activeFanMode: number;
};

/** Some units have none. */
function setPointOf({ activeSetpoint }: CloudUnit) {
  const degrees = parseFloat(String(activeSetpoint));
  return Number.isNaN(degrees) ? undefined : degrees;
}

export const toUnits = (units: Record<string, CloudUnit>): Unit[] =>
  Object.entries(units)
    .filter(([, unit]) => unit)
    .map(([id, unit]) => ({
      id,
      name: unit.name,
      status: operationStatusDecoded[unit.activeOperationStatus],
      temperature: setPointOf(unit),
      mode: operationModeDecoded[unit.activeOperationMode],
      airFlow: swingModeDecoded[unit.activeSwingMode],
      fanSpeed: fanModeDecoded[unit.activeFanMode],
    }));
