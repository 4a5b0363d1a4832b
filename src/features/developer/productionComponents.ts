import { Component, components } from '#engine';
import { DeveloperButton } from './DeveloperButton.ts';

/** Hides the developer panel, whose nodes are part of the top bar's prefab in every build. */
class Hidden extends Component {
  override onLoad(): void {
    this.node.active = false;
  }
}

// vite.config.ts builds this file in place of components.ts, which keeps the developer panels out of the script.
components.register({ DeveloperButton, UI_GMPanel: Hidden });
