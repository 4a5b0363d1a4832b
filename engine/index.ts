export { clock, ManualTime, type TimeSource } from './core/Clock.ts';
export { Component, type ComponentClass } from './core/Component.ts';
export { director } from './core/director.ts';
export { Emitter, type Listener } from './core/Emitter.ts';
export { clamp, contains, lerp, type Point, type Rect, type Size } from './core/math.ts';
export { Node } from './core/Node.ts';
export { guard, report, setReporter } from './core/report.ts';
export { type Timer, timers } from './core/timers.ts';
export { type EasingName, type MoveOptions, Tween, tween, tweens } from './core/tween.ts';
