import { director, Label, Node, setReporter } from '#engine';

/** For developer builds: the first error pauses the game and is shown on the screen. */
export function drawErrors(canvas: Node): void {
  setReporter((where, error) => {
    console.error('捕获到报错，，，，，', where, error);
    if (director.paused) return;
    director.paused = true;
    const { message, stack } = error instanceof Error ? error : new Error(String(error));
    const text = `line: ${where}\nmsg: ${message}\nstack: ${stack}`;
    const sheet = canvas.add(new Node('error').setSize(700, 0));
    sheet.addComponent(Label, { text, size: 22, outline: 4, align: 'left', overflow: 'wrap' });
  });
}
