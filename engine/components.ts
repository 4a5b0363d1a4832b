/*
 * Runs for its side effect alone: importing this module hands the drawing, animation, input and
 * interface classes to one shared registry, and nothing is exported.
 */
import { components } from './assets/components.ts';
import { Camera } from './draw/Camera.ts';
import { Graphics } from './draw/Graphics.ts';
import { Label } from './draw/Label.ts';
import { Mask } from './draw/Mask.ts';
import { Particles } from './draw/Particles.ts';
import { Parts } from './draw/Parts.ts';
import { RichText } from './draw/RichText.ts';
import { Sprite } from './draw/Sprite.ts';
import { Trail } from './draw/Trail.ts';
import { ClipAnimation } from './fx/ClipAnimation.ts';
import { Skeleton } from './fx/Skeleton.ts';
import { BlockInput } from './input/BlockInput.ts';
import { Button } from './ui/Button.ts';
import { EditBox } from './ui/EditBox.ts';
import { Layout } from './ui/Layout.ts';
import { List } from './ui/List.ts';
import { ProgressBar } from './ui/ProgressBar.ts';
import { ScrollView } from './ui/ScrollView.ts';
import { Toggle } from './ui/Toggle.ts';
import { Widget } from './ui/Widget.ts';

// The engine's components that prefabs may use, by name.
components.register({ Camera, Graphics, Label, Mask, Particles, Parts, RichText, Sprite, Trail });
// The shorthand properties make the imported identifier the key, so renaming an import here also
// changes the name the class is registered under, and whatever looks it up by the old name must
// change with it.
components.register({ ClipAnimation, Skeleton });
components.register({ BlockInput, Button, EditBox, Layout, List, ProgressBar, ScrollView, Toggle, Widget });
