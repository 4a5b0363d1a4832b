import type { HeroInfo } from '#battle/heroes/HeroInfo';
import type { Node } from '#engine';
import { Language } from '#shell/text/Language';
import { Utility } from '#shell/util/Utility';
import type { AsyncSpritFrame } from '#ui/panels/AsyncSpritFrame';

const STARS_A_TIER = 5;

/** Occupation and name. */
export const heroTitle = ({ config, name }: HeroInfo): string => `${Language.getStrByStr(config.occName)}·${name}`;

/** Stars are shown by up to five icons; every five stars their colour changes. */
export const starLook = (star: number): { icon: string; count: number } => ({
  icon: `hero_star_${Math.floor((star - 1) / STARS_A_TIER) + 1}`,
  count: star % STARS_A_TIER || STARS_A_TIER,
});

/** Fills a row of five star icons; there is none for a hero without a star. */
export function drawStars(owner: AsyncSpritFrame, row: Node, star: number): void {
  row.active = star > 0;
  if (star <= 0) return;
  const { icon, count } = starLook(star);
  row.children.forEach((one, i) => {
    one.active = i < count;
    owner.setSpriteFrame(one, icon);
  });
}

/** The parts of a hero's card that all lists share. */
interface HeroCardView {
  icon_flag: Node;
  icon_hero: Node;
  icon_kuang: Node;
  icon_ze: Node;
  nd_stars: Node;
  nd_equiped: Node;
}

/** Draws a hero's card, in grey if the player does not own it. */
export function drawHeroCard(owner: AsyncSpritFrame, view: HeroCardView, info: HeroInfo): void {
  const isOwned = info.getIsActive();
  owner.setSpriteFrame(view.icon_flag, `heroFlag_${info.config.flag}`);
  owner.setSpriteFrame(view.icon_hero, `heroIcon_${info.id}`);
  owner.setSpriteFrame(view.icon_kuang, `heroQualityKuang_${isOwned ? info.quality : 0}`);
  owner.setSpriteFrame(view.icon_ze, `heroQualityZe_${isOwned ? info.quality : 1}`);
  for (const icon of [view.icon_hero, view.icon_ze]) Utility.setNodeGray(icon, !isOwned);
  drawStars(owner, view.nd_stars, info.star);
  view.nd_equiped.active = info.teamIndex > 0;
}
