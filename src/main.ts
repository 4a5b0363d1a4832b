import { Button, director, frames, Label, Node, screen } from '#engine';
import { openScreen } from '#engine/render/openScreen';

await openScreen(document.getElementById('game') as HTMLElement);
const scene = new Node('Scene').setPosition(screen.size.width / 2, screen.size.height / 2);
const title = scene.add(new Node('lb_title').setPosition(0, 200));
title.addComponent(Label, { text: '勇者弹幕 Volley Heroes', size: 48, outline: 4 });
const button = scene.add(new Node('btn_start').setSize(260, 90));
button.addComponent(Button);
button.addComponent(Label, { text: '开始游戏', size: 48, outline: 4 });
button.on('click', () => {
  (title.get(Label) as Label).text = 'clicked';
});
director.run(scene);
frames.start();
