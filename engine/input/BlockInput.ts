import { Component } from '../core/Component.ts';

/** Swallows touches on its node's box: nothing below it hears them. */
export class BlockInput extends Component {}
