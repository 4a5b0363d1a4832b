/*
 * Draws one of a hero's bullets or skills and opens its details on a tap. A look passes through
 * pure functions that turn levels and table rows into a face, and the component then copies that
 * face onto its nodes. The look is kept, so enabling the icon again rebuilds the face from it, and
 * a tap hands the same look to the detail panel.
 */
import type { Node } from '#engine';
import type { PanelData } from '#shell/PanelName';
import { HeroFiveLevelJson } from '#shell/tables/HeroFiveLevelJson';
import { Language } from '#shell/text/Language';
import { toRoman } from '#shell/text/numbers';
import { UINodeComponent } from '../panels/UINodeComponent.ts';
import { ui } from '../panels/ui.ts';
import type { HeroIconInfo } from '../uiHooks.ts';

export interface SkillLook {
  type: 'bullet' | 'skill';
  heroInfo: HeroIconInfo;
  isAwake?: boolean;
  /** Show name and level even if it is locked. */
  isHideLock?: boolean;
}

/** How to draw a bullet or skill, plain or awakened. */
interface Face {
  /** Icon names: a bullet is drawn without a frame, a skill with one. */
  bullet?: string;
  skill?: string;
  quality?: string;
  /** Badge of the kind: 1 bullet, 2 skill, 3 awakened. */
  kind: 1 | 2 | 3;
  name?: string;
  rank: number;
  isOpen: boolean;
  /** Hero level that unlocks it. */
  opensAt?: number;
}

/** The icon of a hero's bullet or skill, plain or awakened. A tap opens its details. */
export class HeroSkillIcon extends UINodeComponent {
  m_isShowTip = true;

  private look: SkillLook | null = null;

  refreshView(look: SkillLook): void {
    this.look = look;
    this.draw(faceOf(look), look.isHideLock ?? false);
  }

  override onEnable(): void {
    this.reuse();
    // Read only here, so a change to the flag takes effect the next time the icon is enabled.
    if (this.m_isShowTip) this.node.on('click', this.tap, this);
    if (this.look) this.refreshView(this.look);
  }

  override onDisable(): void {
    this.node.offTarget(this);
    this.dispose();
  }

  private draw(face: Face, hidesLock: boolean): void {
    this.picture('icon_bullet', face.bullet);
    this.picture('icon_skill', face.skill);
    this.picture('icon_quality', face.quality);
    this.picture('icon_bulletType', `heroSkillBulletType_${face.kind}`);
    const isNamed = face.isOpen || hidesLock;
    const lock = this.node.child('nd_skillLock');
    const names = this.node.child('nd_skillNames');
    if (lock) lock.active = !isNamed;
    // A node without a lock overlay has no other way to present the entry, so its names stay
    // visible even when it is locked.
    if (names) names.active = isNamed || !lock;
    this.setText(this.part('lb_lockLv'), Language.getStrByStr('{num}级解锁', { num: face.opensAt }));
    this.setText(this.part('lb_bulletName'), face.name ? Language.getStrByStr(face.name) : '');
    // Rank 1 and below show no numeral; the first one to appear is II.
    this.setText(this.part('lb_bulletLv'), face.rank > 1 ? toRoman(face.rank) : '');
  }

  private tap(): void {
    // `heroInfo` is the roster's full entry; this layer knows only a part of its type.
    const data = this.look as PanelData<'PrefabUI_HeroSkillDetailTip'> | null;
    if (data) ui.open({ panel: 'PrefabUI_HeroSkillDetailTip', data });
  }

  private part(name: string): Node | null {
    return this.node.find(name);
  }

  private picture(name: string, icon: string | undefined): void {
    const part = this.part(name);
    if (!part) return;
    // An undefined icon hides the node, so a face without a frame or bullet picture clears what an
    // earlier face left there.
    part.active = icon !== undefined;
    if (icon) this.setSpriteFrame(part, icon);
  }
}

function faceOf({ type, heroInfo, isAwake }: SkillLook): Face {
  return type === 'bullet' ? bulletFace(heroInfo, isAwake) : skillFace(heroInfo, isAwake);
}

function bulletFace({ quality, bulletConf, bullet }: HeroIconInfo, isAwake = false): Face {
  const lv = bullet?.lv ?? 0;
  // The bullet's own quality decides the unlock level, and the hero's is only the fallback. The
  // first argument, 2 or 1, equals the bullet level that `isOpen` requires below.
  const opensAt = HeroFiveLevelJson.getBulletLvUnlockByQuality(isAwake ? 2 : 1, bulletConf?.quality ?? quality);
  if (isAwake) {
    return {
      skill: `bulletAwakeUIIcon_${bulletConf?.id}`,
      quality: `skillQuality_${quality}`,
      kind: 3,
      name: bulletConf?.awakeName,
      rank: Math.floor(lv / 2),
      isOpen: lv >= 2,
      opensAt,
    };
  }
  // Quality 1 gains a rank with each level. Other qualities gain one every second level: levels 1
  // and 2 give rank 1, 3 and 4 give 2, and 5 gives 3. Level 0 is forced to rank 0 below.
  const rank = quality === 1 ? lv : Math.floor((lv - 1) / 2) + 1;
  return {
    bullet: `bulletUIIcon_${bulletConf?.id}`,
    kind: 1,
    name: bulletConf?.name,
    rank: lv < 1 ? 0 : rank,
    isOpen: lv >= 1,
    opensAt,
  };
}

function skillFace({ quality, config, skill }: HeroIconInfo, isAwake = false): Face {
  const { lv } = skill;
  const opensAt = HeroFiveLevelJson.getSkillLvUnlockByQuality(isAwake ? 3 : 1, quality);
  // Plain ranks for levels 1 to 5 are 1, 2, 2, 2, 3. The awakened skill opens at level 3 with rank
  // 1 and stays at rank 2 from level 4; below level 3 its rank is zero or negative, which draws no
  // numeral.
  return {
    skill: `${isAwake ? 'heroSkillAwakeIcon' : 'heroSkillIcon'}_${config.skillId}`,
    quality: `skillQuality_${isAwake ? quality : 1}`,
    kind: isAwake ? 3 : 2,
    name: isAwake ? skill.config?.awakeName : skill.config?.name,
    rank: isAwake ? Math.min(lv - 2, 2) : lv === 5 ? 3 : Math.min(2, lv),
    isOpen: lv >= (isAwake ? 3 : 1),
    opensAt,
  };
}
