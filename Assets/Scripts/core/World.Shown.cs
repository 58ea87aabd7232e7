namespace Tarnwel;

/// <summary>Whether players see the world, and what lies over it.</summary>
public sealed partial class World
{
    public LoadScreen loadScreen;
    public Hud hud;

    public bool LoadVisible => loadScreen.Lives() && loadScreen.Visible;
    public bool Shown => !BootLoop.Running && !LoadVisible && WorldTime.Now > 1;

    /// <summary>The world goes on from a saved party.</summary>
    public bool Resumed => resume != null;

    public void ShowHud(bool on)
    {
        if (hud.Lives()) hud.Object.Active = on;
    }
}
