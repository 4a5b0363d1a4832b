/*
 * Draws the parts of a fashion's display: figure, stars, attribute lines and bullet, with the
 * texts for name and level. The functions keep no state of their own. The caller passes the nodes,
 * and where texts are set also the component that sets them.
 */
import type { Node } from '#engine';
import { Language } from '#shell/text/Language';
import { showCopies } from '#ui/lists/showCopies';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import type { UINodeComponent } from '#ui/panels/UINodeComponent';
import { GameUtil } from '#ui/texts/GameUtil';
import type { FashionInfo } from './FashionInfo.ts';
import { FashionSkillComponent } from './FashionSkillComponent.ts';

export const levelText = (lv: number): string => Language.getStrByStr('Lv.{lv}', { lv });

export const fashionName = ({ c }: FashionInfo): string => Language.getStrByStr(c.name);

/** The main hero in the fashion. */
export function drawFigure(spine: Node, { configId }: FashionInfo): void {
  const figure = spine.get(SpineDelegateComponent);
  const name = `heroBigShow_0_${configId}`;
  // A figure already showing this fashion is left alone, so drawing it again does not restart its
  // idle animation.
  if (!figure || figure.dbResPath === name) return;
  figure.initArmature(name);
  figure.play('idle');
}

export function drawStars(places: Node, star: number): void {
  places.children.forEach((place, i) => {
    const lit = place.child('img_star1');
    // Star 2 lights places 0 and 1 and darkens the rest. A place without this child is skipped but
    // still counts.
    if (lit) lit.active = i < star;
  });
}

/** What the fashion gives at its star, a line for each attribute. */
export function drawAttributes(owner: UINodeComponent, first: Node, fashion: FashionInfo): void {
  // `first` serves as the pattern that is copied for each attribute.
  showCopies(first, fashion.getFashionAttrDataArray(), (line, { attrType, attrVal }) => {
    owner.setText(line.child('lb_attrName'), GameUtil.getAttrNameStr(attrType));
    owner.setText(line.child('lb_attrVal'), `+${GameUtil.getAttrValStrByAttrType(attrType, attrVal)}`);
  });
}

export interface BulletView {
  fashionBullet: Node;
  lb_bulletName: Node;
  lb_bulletLv: Node;
}

/** The bullet of the fashion, whose level is the star; a locked one is shown as it will come. */
export function drawBullet(
  owner: UINodeComponent,
  view: BulletView,
  { c, bullet, fashionStarLevel }: FashionInfo,
): void {
  view.fashionBullet.get(FashionSkillComponent)?.show({ id: c.bulletId, quality: c.quality, isBullet: true });
  owner.setText(view.lb_bulletName, Language.getStrByStr(bullet?.config?.name ?? ''));
  // Star 0 is written as level 1, star 3 as level 3.
  owner.setText(view.lb_bulletLv, levelText(Math.max(1, fashionStarLevel)));
}
