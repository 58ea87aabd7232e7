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
    /// Called behind the cover. It must call <see cref="Release"/>, unless it ends the world; null only calls that.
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
    /// Keeps a party paused until the loading screen has lifted from it, if it was loaded or its slot has changed: a slow machine
    /// or the disk icons of a change may show that screen for long, and creatures may stand beside the hero. Runs that are
    /// compared don't wait, as their screens lift after different numbers of frames; network waits are Lockstep's affair.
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
