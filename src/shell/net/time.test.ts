/*
 * Checks how durations and dates are turned into text, and runs a `Countdown` on a clock that is
 * moved by hand. The formatting tests are plain tables of input and expected text; the last one
 * replaces the clock's source, which is why clock and timers are reset after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { clock, director, Label, ManualTime, Node, timers } from '#engine';
import { Countdown } from './Countdown.ts';
import { ServeTimeUtils } from './ServeTimeUtils.ts';
import { time } from './time.ts';

afterEach(() => {
  clock.reset();
  timers.clear();
});

// Without a "d" the days go into the hours: 90061 s is 1 day, 1:01:01, hence 25:01:01. Fractions
// are cut, not rounded, so 119.6 never shows 60 seconds.
test.each([
  [3725, 'hh:mm:ss', 0, '01:02:05'],
  [90061, 'hh:mm:ss', 0, '25:01:01'],
  [90061, 'dd天 hh:mm:ss', 0, '01天 01:01:01'],
  [119.6, 'mm:ss', 0, '01:59'],
  [59.9, 'mm:ss', 0, '00:59'],
  [5.678, 'ss', 1, '05.6'],
  [86400, 'hh:mm:ss', 0, '24:00:00'],
])('%d s as %s', (seconds, pattern, decimals, text) => {
  expect(time.leftCountdown(seconds, pattern, decimals)).toBe(text);
});

test.each([
  [90061, '1天1时', '1天前'],
  [3725, '1时02分', '1小时前'],
  [125, '02分05秒', '2分钟前'],
  [9, '09秒', '09秒前'],
])('%d s in words', (seconds, left, ago) => {
  expect([time.commonLeftTimeFromat(seconds), time.commonLeftTimeFromat2(seconds)]).toEqual([left, ago]);
});

test('dates in local time', () => {
  // Built from local parts (month 4 is May), so the expected text holds in any time zone.
  const seconds = new Date(2023, 4, 3, 7, 8, 9).getTime() / 1000;
  expect(time.format(seconds)).toBe('2023-05-03 07:08:09');
  expect(time.format(seconds, 'yyyy年mm月dd日 HH:MM')).toBe('2023年05月03日 07:08');
});

test('a countdown runs on the server clock, ends once and can be stopped', () => {
  const manual = new ManualTime(0);
  clock.source = manual;
  ServeTimeUtils.Instance.initServeTime(1000);
  const label = new Node().addComponent(Label);
  let ended = 0;
  const countdown = new Countdown({
    component: label,
    endTime: 1003,
    textFlowKey: '还有{time}',
    complete: () => ended++,
  });
  // Moves the clock by 1000 ms and the frames by 4 × 0.25 s, the same second.
  const second = () => {
    manual.advance(1000);
    for (let i = 0; i < 4; i++) director.tick(0.25);
  };
  expect(label.text).toBe('还有00:00:03');
  second();
  expect(label.text).toBe('还有00:00:02');
  // Reaches 1005, two seconds past the end, to show that `complete` does not run again.
  for (let i = 0; i < 4; i++) second();
  expect([label.text, ended]).toEqual(['还有00:00:00', 1]);
  countdown.start({ endTime: 2000 });
  countdown.dispose();
  const before = label.text;
  second();
  expect(label.text).toBe(before);
});
