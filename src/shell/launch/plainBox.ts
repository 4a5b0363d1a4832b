/*
 * Builds a message box from plain nodes, without loading a prefab. The node names must match those
 * that `MessageBox` binds, including the `Label` child of each button, because the component finds
 * its parts by them.
 */
import { BlockInput, Button, Graphics, Label, Node, screen } from '#engine';
import { MessageBox } from './MessageBox.ts';

/** A message box drawn from shapes, for when its prefab could not be loaded. */
export function plainBox(): Node {
  // As large as the screen, so that `BlockInput` covers everything beneath the panel.
  const box = shape('MessageBox', 0, 0, screen.size.width, screen.size.height, 0x120a26, 0);
  box.addComponent(BlockInput);
  const panel = box.add(shape('panel', 0, 0, 620, 380, 0xfff3d6, 28));
  panel.add(text('lb_tipTitle', 130, 38, 0x5a3816));
  panel.add(text('lb_tiptxt', 30, 30, 0x5a3816));
  // With a width of 220, the buttons reach from -250 to -30 and from 30 to 250, inside the panel's
  // half width of 310.
  for (const [name, x, color] of [
    ['btn_concel', -140, 0x3b80f5],
    ['btn_ok', 140, 0xff9b2a],
  ] as const) {
    const button = panel.add(shape(name, x, -120, 220, 84, color, 24));
    button.addComponent(Button);
    button.add(text('Label', 0, 32, 0xffffff));
  }
  box.addComponent(MessageBox);
  return box;
}

function shape(name: string, x: number, y: number, width: number, height: number, color: number, radius: number): Node {
  const node = new Node(name).setPosition(x, y).setSize(width, height);
  const graphics = node.addComponent(Graphics);
  // Drawn around the node's origin: a button of 220 by 84 starts at -110, -42.
  graphics.roundRect(-width / 2, -height / 2, width, height, radius);
  graphics.fill(color);
  return node;
}

function text(name: string, y: number, size: number, color: number): Node {
  const node = new Node(name).setPosition(0, y).setSize(540, size * 1.4);
  node.color = color;
  node.addComponent(Label, { size, overflow: 'wrap' });
  return node;
}
