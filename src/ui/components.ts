import { components } from '#engine';
import { AlphaAnimComp2D } from './motion/AlphaAnimComp2D.ts';
import { AngleAnim2Comp2D } from './motion/AngleAnim2Comp2D.ts';
import { AngleAnimComp2D } from './motion/AngleAnimComp2D.ts';
import { CircleParticle2D } from './motion/CircleParticle2D.ts';
import { MotionSpeed2D } from './motion/MotionSpeed2D.ts';
import { PositionAnimComp2D } from './motion/PositionAnimComp2D.ts';
import { RedAnim2Comp2D } from './motion/RedAnim2Comp2D.ts';
import { RedAnimComp2D } from './motion/RedAnimComp2D.ts';
import { RotaComp2D } from './motion/RotaComp2D.ts';
import { ScaleAnimComp2D } from './motion/ScaleAnimComp2D.ts';
import { SpineDelegateComponent } from './motion/SpineDelegateComponent.ts';
import { UIFrameAnimate } from './motion/UIFrameAnimate.ts';
import { LoadingPanel } from './tips/LoadingPanel.ts';

components.register({
  AlphaAnimComp2D,
  AngleAnim2Comp2D,
  AngleAnimComp2D,
  CircleParticle2D,
  LoadingPanel,
  MotionSpeed2D,
  PositionAnimComp2D,
  RedAnim2Comp2D,
  RedAnimComp2D,
  RotaComp2D,
  ScaleAnimComp2D,
  SpineDelegateComponent,
  UIFrameAnimate,
});
