namespace Tarnwel;

// The loading screen, and the pause that lasts as long as it covers the world.
public sealed partial class World
{
    const string VEIL = "veil";

    public void BuildLoadScreen()
    {
        loadScreen = new UiObject("LoadScreen", Object).Add<LoadScreen>();
        loadScreen.Init();
    }

    /// <summary>Covers the screen with the loading screen, and does something behind it.</summary>
    /// <param name="saving">True to say that the party is being saved, not loaded.</param>
    /// <param name="then">
    /// Called behind the cover. It must call <see cref="Release"/>, unless it ends the world; null stands for Release itself.
    /// </param>
    public void Veil(bool saving, Action then)
    {
        Halt.Hold(VEIL, Halt.What.Screen);
        loadScreen.Show(saving, then ?? Release);
    }

    /// <summary>Like Veil, but for a test stand: calls Release after the work.</summary>
    public void VeilStand(bool saving, Action work) => Veil(saving, () =>
    {
        work();
        Release();
    });

    /// <summary>
    /// Keeps a party that was loaded, or has changed its slot, paused until the loading screen has lifted. That may take long, on
    /// a slow machine or while disk icons show the new slot, and creatures may stand beside the hero. Two runs that are compared
    /// don't wait, as their screens lift after different numbers of frames; network games wait in Lockstep.
    /// </summary>
    void PauseBehindLoadScreen()
    {
        if (TwinRun.twin || !Veiled || !Resumed && !loadScreen.ShowsDisks) return;
        Halt.Hold(VEIL, Halt.What.Screen);
        loadScreen.WhenLifted(Release);
    }

    /// <summary>Ends the pause that the loading screen has brought. The screen lifts by itself.</summary>
    public void Release() => Halt.Release(VEIL);
}
