using Tarnwel;

Scenes.Define(0, static () => new SceneObject("World").Add<World>());
return App.Run(args);
