using Tarnwel;

namespace Bench;

/// <summary>The first thing one plays: the hero walks to and fro in the wastes at dawn.</summary>
static class Walk
{
    const int THERE = 240;

    static Keyboard? keys;
    static int step;

    /// <summary>Plays until the walker has gone there and back.</summary>
    public static bool Begin()
    {
        World.DefineScene();
        if (!App.Begin(["--calm", "--peace"])) return false;
        Display.VSync = 0;
        keys = Devices.AddVirtualKeyboard("bench");
        Time.CaptureStep = 1f / 60;
        while (World.I?.Hero == null || World.I.Hero.Vx == 0)
        {
            Step();
            App.Frame();
        }
        for (int i = 0; i < 2 * THERE; i++)
        {
            Step();
            App.Frame();
        }
        return true;
    }

    public static void Step() => keys!.Queue(step++ / THERE % 2 == 0 ? Key.D : Key.A);
}
