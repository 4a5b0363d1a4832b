import { director, frames, Label, Node } from '#engine';

const scene = new Node('Scene');
const title = scene.add(new Node('lb_title'));
title.addComponent(Label, { text: 'Volley Heroes', size: 64 });
director.run(scene);
frames.start();
