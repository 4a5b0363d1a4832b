/** Whether a title is listed before it is owned. */
export enum ETitleShowType {
  all_show = 1,
  get_once = 2,
}

/** How long a title lasts once it is won. */
export enum ETitleTimeType {
  all_time = 1,
  limit_days = 2,
  limit_date = 3,
}
