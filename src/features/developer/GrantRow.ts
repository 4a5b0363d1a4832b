import { bindView, type Node } from '#engine';
import { ListItemRender } from '#ui/lists/ListItemRender';
import type { auto_PrefabUI_BagAddGM_Panel } from '#views';

/** An item and how many of it, as the developer typed them. */
export interface Grant {
  id: string;
  num: string;
}

/** A row of the grant panel. Input is stored in its record, because the list reuses rows. */
export class GrantRow extends ListItemRender<Grant> {
  private view!: Pick<auto_PrefabUI_BagAddGM_Panel, 'ed_itemId' | 'ed_itemNum'>;

  get idBox(): Node {
    return this.view.ed_itemId;
  }

  /** Sets the item that was picked from the list. */
  setId(id: number): void {
    if (this.data) this.data.id = String(id);
    this.setEditorBoxText(this.idBox, String(id));
  }

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
    const { ed_itemId, ed_itemNum } = this.view;
    ed_itemId.on('edit-changed', (text: string) => this.keep('id', text), this);
    ed_itemNum.on('edit-changed', (text: string) => this.keep('num', text), this);
  }

  protected override onRender({ id, num }: Grant): void {
    this.setEditorBoxText(this.view.ed_itemId, id);
    this.setEditorBoxText(this.view.ed_itemNum, num);
  }

  private keep(field: keyof Grant, text: string): void {
    if (this.data) this.data[field] = text;
  }
}
