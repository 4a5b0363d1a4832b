export const arrays = {
  /** Takes out every element that passes the test, or the first one that equals the value. */
  remove<T>(list: T[], valueOrTest: T | ((element: T) => boolean)): boolean {
    if (typeof valueOrTest !== 'function') {
      const index = list.indexOf(valueOrTest);
      if (index >= 0) list.splice(index, 1);
      return index >= 0;
    }
    const test = valueOrTest as (element: T) => boolean;
    const before = list.length;
    for (let i = before - 1; i >= 0; i--) if (test(list[i] as T)) list.splice(i, 1);
    return list.length < before;
  },
};
