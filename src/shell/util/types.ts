type Class<T = unknown> = new (...args: never[]) => T;
/** A result of `typeof`, a class, or a test with one parameter. */
type Constraint = string | Class | ((value: unknown) => boolean);

/** Tests for values whose type is only known at run time. */
export const types = {
  isArray: (value: unknown): value is unknown[] => Array.isArray(value),
  isTypeArray: <T>(value: T | T[]): value is T[] => Array.isArray(value),
  isString: (value: unknown): value is string => typeof value === 'string',
  isStringArray: (value: unknown): value is string[] => Array.isArray(value) && value.every(types.isString),
  /** False for null, arrays, regular expressions and dates. */
  isObject: (value: unknown): value is object =>
    value !== null && typeof value === 'object' && ![Array, RegExp, Date].some((kind) => value instanceof kind),
  /** False for NaN. */
  isNumber: (value: unknown): value is number => typeof value === 'number' && !Number.isNaN(value),
  isBoolean: (value: unknown): value is boolean => typeof value === 'boolean',
  isUndefined: (value: unknown): value is undefined => value === undefined,
  isUndefinedOrNull: (value: unknown): value is null | undefined => value === undefined || value === null,
  isEmptyObject: (value: unknown): boolean => types.isObject(value) && Object.keys(value).length === 0,
  isFunction: (value: unknown): boolean => typeof value === 'function',
  areFunctions: (...values: unknown[]): boolean => values.length > 0 && values.every(types.isFunction),

  /** Whether the value is a class, as opposed to an instance of one. */
  isType: (value: unknown): value is Class => typeof value === 'function' && value.prototype !== undefined,
  isInstance: (value: unknown): value is object => value !== null && typeof value === 'object',
  create: <Args extends unknown[], T>(type: new (...args: Args) => T, ...args: Args): T => new type(...args),

  /** Throws unless the value meets the constraint. */
  validateConstraint(value: unknown, constraint: Constraint): void {
    if (typeof constraint === 'string') {
      if (typeof value !== constraint) throw new Error(`argument does not match constraint: typeof ${constraint}`);
    } else if (!isOfClass(value, constraint) && !passes(value, constraint)) {
      throw new Error(
        'argument does not match one of these constraints: arg instanceof constraint, arg.constructor === constraint, nor constraint(arg) === true',
      );
    }
  },

  /** Checks pairwise, as far as the shorter list goes. */
  validateConstraints(values: readonly unknown[], constraints: readonly Constraint[]): void {
    for (const [i, constraint] of constraints.slice(0, values.length).entries()) {
      types.validateConstraint(values[i], constraint);
    }
  },
};

/** Boxes primitives, so that 5 counts as a `Number`. */
const isOfClass = (value: unknown, type: unknown): boolean =>
  types.isType(type) && !types.isUndefinedOrNull(value) && Object(value) instanceof type;

function passes(value: unknown, test: Exclude<Constraint, string>): boolean {
  try {
    return test.length === 1 && Reflect.apply(test, undefined, [value]) === true;
  } catch {
    return false; // a class cannot be called
  }
}
