using Bench;

// What drawing costs on this machine; with "walk", what a frame of the game does.
if (args is ["walk"])
{
    if (!Walk.Begin()) return 1;
    Measure.Own("the walk in the wastes, without the driver's drawing", Walk.Step);
    return App.End();
}

Scenes.Define(0, Crowd.Build);
if (!App.Begin([])) return 1;
Display.VSync = 0;
Display.TargetRate = -1;

Crowd.Lamps(0);
Measure.Frames("10,000 moving sprites, 300 sheets, 8,000 orders, half lit", Crowd.Move);
Crowd.Lamps(200);
Measure.Frames("the same under 200 lamps", Crowd.Move);
Measure.Layer("moving, recolouring and switching 5,000 of them", Crowd.Switch);
return App.End();
