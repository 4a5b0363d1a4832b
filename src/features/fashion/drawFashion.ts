import type { Node } from '#engine';
import { Language } from '#shell/text/Language';
import { showCopies } from '#ui/lists/showCopies';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import type { UINodeComponent } from '#ui/panels/UINodeComponent';
import { GameUtil } from '#ui/texts/GameUtil';
import type { FashionInfo } from './FashionInfo.ts';
import { FashionManager } from './FashionManager.ts';
import { FashionSkillComponent } from './FashionSkillComponent.ts';

export const levelText = (lv: number): string => Language.getStrByStr('Lv.{lv}', { lv });

export const fashionName = ({ c }: FashionInfo): string => Language.getStrByStr(c.name);

/** Shows the main hero in the fashion, or in the default outfit for null. */
export function drawFigure(spine: Node, fashion: FashionInfo | null): void {
  const figure = spine.get(SpineDelegateComponent);
  const name = fashion ? `heroBigShow_0_${fashion.configId}` : 'heroBigShow_0';
  if (!figure || figure.dbResPath === name) return;
  figure.initArmature(name);
  figure.play('idle');
}

export function drawStars(row: Node, star: number): void {
  row.children.forEach((cell, i) => {
    const lit = cell.child('img_star1');
    if (lit) lit.active = i < star;
  });
}

/** Open data of the attribute overview, with the totals of all unlocked fashions. */
export const fashionTotals = () => ({
  attrMap: FashionManager.getInstance().fashionAllAttrMap,
  title: '时装属性总览',
  isFilterZero: true,
  nullStr: Language.getStrByStr('暂无时装属性'),
});

/** Draws one line per attribute of the fashion, as copies of `first`. `sign` precedes each value. */
export function drawAttributes(owner: UINodeComponent, first: Node, fashion: FashionInfo, sign = '+'): void {
  showCopies(first, fashion.getFashionAttrDataArray(), (line, { attrType, attrVal }) => {
    owner.setText(line.child('lb_attrName'), GameUtil.getAttrNameStr(attrType));
    owner.setText(line.child('lb_attrVal'), sign + GameUtil.getAttrValStrByAttrType(attrType, attrVal));
  });
}

/**
 * For scaling the figure on short screens: its height with its stand, the distance of its centre from the bottom, the
 * space for name and stars above it, and the largest scale.
 */
const FIGURE = { height: 390, foot: 215, head: 165, most: 1.2 };

export function fitFigure(area: Node, figure: Node): void {
  const scale = Math.min(FIGURE.most, (area.height - FIGURE.head) / FIGURE.height);
  figure.setScale(scale).y = FIGURE.foot * scale - area.height / 2;
}

export interface SkillAndBulletView {
  fashionSkill: Node;
  lb_skillName: Node;
  lb_skillLv: Node;
  /** Present only in panels with space for the skill's description. */
  rt_skillDesc?: Node;
  fashionBullet: Node;
  lb_bulletName: Node;
  lb_bulletLv: Node;
}

/** Draws the fashion's skill and bullet. Their level is the star, or 1 for a locked fashion. */
export function drawSkillAndBullet(
  owner: UINodeComponent,
  view: SkillAndBulletView,
  { c, bullet, fashionSkillConf, fashionStarLevel, skillDesc }: FashionInfo,
): void {
  const level = levelText(Math.max(1, fashionStarLevel));
  view.fashionSkill.get(FashionSkillComponent)?.show({ id: c.skillId, quality: c.quality });
  owner.setText(view.lb_skillName, Language.getStrByStr(fashionSkillConf?.name ?? ''));
  owner.setText(view.lb_skillLv, level);
  owner.setRichText(view.rt_skillDesc, skillDesc);
  view.fashionBullet.get(FashionSkillComponent)?.show({ id: c.bulletId, quality: c.quality, isBullet: true });
  owner.setText(view.lb_bulletName, Language.getStrByStr(bullet?.config?.name ?? ''));
  owner.setText(view.lb_bulletLv, level);
}
