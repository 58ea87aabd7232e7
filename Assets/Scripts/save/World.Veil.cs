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

    /// <summary>Like Veil, but calls Release after the work.</summary>
    public void VeilStand(bool saving, Action work) => Veil(saving, () =>
    {
        work();
        Release();
    });

    /// <summary>
    /// After a change of the save slot, keeps the new party paused until the loading screen, which still shows its disks, lifts.
    /// </summary>
    void PauseBehindLoadScreen()
    {
        if (!loadScreen.Lives() || !loadScreen.ShowsDisks) return;
        Halt.Hold(VEIL, Halt.What.Screen);
        loadScreen.WhenLifting(Release);
    }

    /// <summary>Ends the pause that the loading screen has brought. The screen lifts by itself.</summary>
    public void Release() => Halt.Release(VEIL);
}
