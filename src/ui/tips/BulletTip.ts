/*
 * Fills the head that bullet tips have in common; a subclass looks up the row and passes it in
 * together with its bound nodes.
 */
import type { Node } from '#engine';
import { EFlag_Type } from '#shell/data/GameConsts';
import type { BulletRow } from '#shell/tables/BulletJson';
import { Language } from '#shell/text/Language';
import { UIBase } from '../panels/UIBase.ts';

interface BulletHead {
  icon: Node;
  icon_quality: Node;
  lb_name: Node;
  nd_flags: Node;
}

/** Base of the bullet tips: draws the bullet's icon, name and elements. */
export abstract class BulletTip extends UIBase {
  protected showHead({ icon, icon_quality, lb_name, nd_flags }: BulletHead, row: BulletRow): void {
    this.setSpriteFrame(icon, `bulletIcon_${row.id}`);
    this.setSpriteFrame(icon_quality, `bulletQuality_${row.quality}`);
    this.setText(lb_name, Language.getStrByStr(row.name));
    const isAll = row.flag === EFlag_Type.All;
    for (const mark of nd_flags.children) {
      // With the flag All, each mark except nd_flagPhysics is shown. Otherwise a mark is shown
      // only if its name ends in exactly the row's flag, so a flag without a mark shows none.
      mark.active = isAll ? mark.name !== 'nd_flagPhysics' : mark.name === `nd_flag${row.flag}`;
    }
  }
}
