import type { RootComponents } from '#views';

// Panels are opened by name. The asset compiler lists the classes on each prefab's root, so the valid names and the
// data of each panel (the parameter of its `onUIOpen`) are known to the type checker without a hand-kept table.

type PanelClass<Name extends keyof RootComponents> = Extract<RootComponents[Name], { onUIOpen(data: never): void }>;

/** Name of a prefab whose root has a panel class. */
export type PanelName = {
  [Name in keyof RootComponents]: [PanelClass<Name>] extends [never] ? never : Name;
}[keyof RootComponents];

/** A panel by its bundle and path, "bundle$path". Its data is not checked. */
export type PanelAddress = `${string}$${string}`;

/** The data argument of a panel: required, optional or absent. */
export type PanelArgs<Name extends PanelName> =
  Parameters<PanelClass<Name>['onUIOpen']> extends [never] ? [] : Parameters<PanelClass<Name>['onUIOpen']>;

export type PanelData<Name extends PanelName> = PanelArgs<Name>[0];

/** Name of a panel that can be opened without data. */
export type PlainPanelName = { [Name in PanelName]: [] extends PanelArgs<Name> ? Name : never }[PanelName];

/** A panel's name together with the data that this panel takes. */
export type PanelWithData<Name extends PanelName = PanelName> = {
  [One in Name]: One extends PlainPanelName
    ? { panel: One; data?: PanelData<One> }
    : { panel: One; data: PanelData<One> };
}[Name];
