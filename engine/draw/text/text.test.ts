import { beforeEach, describe, expect, test } from 'vitest';
import { Component, director, Label, Node, RichText, SpriteFrame, touches } from '../../index.ts';
import { richRuns } from './richRuns.ts';
import { TextLayout } from './TextLayout.ts';

const style = { size: 20, bold: true, color: 0xffffff, outline: 0, outlineColor: 0 };

/**
 * Joins the runs that share a y into one line. The map keeps insertion order, so lines come out in
 * the order in which the layout first reaches them.
 */
const linesOf = (text: string, maxWidth: number): string[] => {
  const lines = new Map<number, string>();
  for (const run of new TextLayout([{ style, text }], { maxWidth }).runs) {
    lines.set(run.y, (lines.get(run.y) ?? '') + run.text);
  }
  return [...lines.values()];
};

let scene: Node;
beforeEach(() => {
  scene = new Node('scene');
  director.run(scene);
});

// A width of 100 holds five ideographs. The full stop would be the sixth character and start a
// line, so the fifth moves down with it; the opening mark would be the fifth and end a line, so it
// moves down itself. With width 0, only the line feeds break.
test.each([
  ['breaks between any two characters', '一二三四五六七', 100, ['一二三四五', '六七']],
  ['keeps words and numbers whole', '获得 1,280 金币', 100, ['获得 1,280', '金币']],
  ['starts no line with a closing mark', '一二三四五。六', 100, ['一二三四', '五。六']],
  ['ends no line with an opening mark', '一二三四《五六》', 100, ['一二三四', '《五六》']],
  ['breaks a word that is wider than the line', 'WWWWWWWWWW', 100, ['WWWWW', 'WWWWW']],
  ['keeps the breaks of the text', '一\n二', 0, ['一', '二']],
  ['breaks behind a word, not before it', 'ab...\ncd', 0, ['ab...', 'cd']],
])('a text %s', (_rule, text, width, lines) => expect(linesOf(text, width)).toEqual(lines));

describe('a label', () => {
  const label = (settings: Partial<Label>, width = 0, height = 0): Label =>
    scene.add(new Node('lb').setSize(width, height)).addComponent(Label, { size: 20, ...settings });

  // No frame is ticked between setting the text and reading the size. Three characters give 60 by
  // 25; afterwards the wider of two lines has two characters, giving 40 by 50.
  test('resizes its node to the text synchronously', () => {
    const { node } = label({ text: '一二三' });
    expect([node.width, node.height]).toEqual([60, 25]);
    (node.get(Label) as Label).text = '一\n二二';
    expect([node.width, node.height]).toEqual([40, 50]);
  });

  // Six characters at three per line need two lines, 50 high; at two per line they need three, 75
  // high.
  test('wraps to the width of its node, also when that changes', () => {
    const { node } = label({ text: '一二三四五六', overflow: 'wrap' }, 60);
    expect([node.width, node.height]).toEqual([60, 50]);
    node.width = 40;
    expect([node.width, node.height]).toEqual([40, 75]);
  });

  // Four characters need 80 at size 20, so fitting them into 40 halves the size and the line
  // height becomes 12.5. The node keeps its own width.
  test('shrinks until it fits', () => {
    const small = label({ text: '一二三四', overflow: 'shrink' }, 40, 100);
    expect(small.measure()).toEqual({ width: 40, height: 12.5 });
    expect(small.node.width).toBe(40);
  });
});

describe('a rich text', () => {
  const icon = new SpriteFrame('icon', '', { kind: 'frame', atlas: '', at: [0, 0, 80, 40], scale: 1 });
  const runs = (text: string) => richRuns(text, style, (name) => (name === 'icon' ? icon : null));

  test('styles the text between its tags', () => {
    const [plain, name, rest] = runs('恭喜<color=#1FE7FF><outline color=#050000  width=3>勇者</outline></color>获胜');
    expect(plain).toEqual({ style, text: '恭喜' });
    expect(name).toEqual({ style: { ...style, color: 0x1fe7ff, outline: 3, outlineColor: 0x050000 }, text: '勇者' });
    expect(rest).toEqual({ style, text: '获胜' });
  });

  // Only the joined text is compared here, not the styles.
  test.each([
    ['1 < 2 and <unknown> too', '1 < 2 and <unknown> too'],
    ['a</color>b', 'a</color>b'],
    ['<b>a<color=red>b</b>c', 'abc'],
    ['a<br/>b&lt;c', 'a\nb<c'],
    ["<img src='none'/>x", 'x'],
  ])('takes %s as %s', (text, shown) =>
    expect(
      runs(text)
        .map((run) => run.text)
        .join(''),
    ).toBe(shown),
  );

  // Without a height attribute the font size 20 is used, and the 80 by 40 frame makes that 40
  // wide.
  test('scales inline pictures to the font size', () => {
    expect(runs("<img src='icon'/>")[0]?.picture).toEqual({ frame: icon, width: 40, height: 20 });
  });

  test('calls the method of a tapped link', () => {
    class Notice extends Component {
      heard: string[] = [];
      onClicked(_touch: unknown, param: string): void {
        this.heard.push(param);
      }
    }
    const node = scene.add(new Node('rt').setPosition(300, 300));
    const text = "看这里<on click='onClicked' param='http://a.b/?c=1'>公告</on>";
    node.addComponent(RichText, { text, size: 20, maxWidth: 200 });
    const notice = node.addComponent(Notice);
    // The first tap falls on the plain text before the link and must not call the handler; the
    // second falls on the link.
    touches.tap(220, 300);
    touches.tap(280, 300);
    expect(notice.heard).toEqual(['http://a.b/?c=1']);
  });
});
