import { Button, director, Label, Node, screen } from '#engine';

/** Starts the game from its first scene. */
export async function start(): Promise<void> {
  const scene = new Node('Scene');
  const { width, height } = screen.size;
  const title = scene.add(new Node('lb_title').setPosition(width / 2, height * 0.7));
  title.addComponent(Label, { text: '勇者弹幕', size: 90, outline: 6 });
  const button = scene.add(new Node('btn_start').setPosition(width / 2, height * 0.3));
  button.addComponent(Button);
  button.addComponent(Label, { text: '开始游戏', size: 48, outline: 4 });
  button.on('click', () => {
    (title.get(Label) as Label).text = '!';
  });
  director.run(scene);
}
