/*
 * Defines the scene, then runs the app, whose result becomes the exit code.
 */
using Tarnwel;

World.DefineScene();
return App.Run(args);
