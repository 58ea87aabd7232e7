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

    /// <summary>Covers the screen and does something behind it; without anything to do it uncovers by itself.</summary>
    /// <param name="then">called behind the cover; must call <see cref="Release"/>, unless it ends the world</param>
    public void Veil(bool saving, Action then)
    {
        Halt.Hold(VEIL, Halt.What.Screen);
        loadScreen.Show(saving, then ?? Release);
    }

    public void VeilStand(bool saving, Action work) => Veil(saving, () =>
    {
        work?.Invoke();
        Release();
    });

    public void Release() => Halt.Release(VEIL);
}
