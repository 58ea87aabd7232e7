namespace Tarnwel;

/// <summary>
/// The developers' editor of the sky's palettes, over the running game: the eight states of the biome's day and night, in
/// each mood of the air. While it is open the sky shows the mood that is edited. Moving the clock stops the game.
/// </summary>
[NotSaved("окно инструмента: палитры живут в config.json")]
public sealed partial class SkyForge : Component
{
    /// <summary>Indexes of the state at noon and of the last one.</summary>
    const int NOON = 2, LAST = SkyGradients.COUNT - 1;

    [Party] static SkyForge I;

    SettingsMenu menu;

    /// <summary>Index of the state that is edited.</summary>
    int sel = NOON;

    /// <summary>The mood whose palette is edited.</summary>
    int pal = SkyGradients.ACID;

    /// <summary>True if something was edited or chosen: it is saved and painted in the next frame.</summary>
    bool changed = true;

    /// <summary>True while the palettes have edits that aren't saved.</summary>
    bool dirty;

    /// <summary>The number of the biome that the tabs were made for.</summary>
    int biomeSeen = -1;

    static World W => World.I.Alive();
    static SkyGradients.State[] States => SkyGradients.States;

    /// <summary>The selected state's colours in the edited mood: three bands, the light, the haze.</summary>
    Color[] Colors => States[sel].Of(pal);

    public static bool IsOpen => I.Lives() && I.Object.Active;

    /// <summary>Opens or closes the editor. Players can't open it.</summary>
    public static void Toggle()
    {
        if (IsOpen) I.Close();
        else if (W != null && !ReleaseMode.On) W.WithSettings(Open);
    }

    public static void Open(SettingsMenu m)
    {
        if (ReleaseMode.On) return;
        if (!I.Lives())
        {
            SettingsMenu.EnsureEventSystem();
            I = new UiObject("SkyForge").Add<SkyForge>();
            I.Build(m);
        }
        I.Object.Active = true;
        I.grip.PutBack();
        (I.horizonSeen, I.horizonEdited) = (SkyGradients.Horizon, double.NegativeInfinity);
        I.horizonLine.Active = false;
        SkyGradients.Preview = float.NaN;
        I.Palette(SkyGradients.LivePal);
    }

    public void Close()
    {
        Object.Active = false;
        if (saveOwed) Save();
    }

    /// <summary>Gives the sky back to the game, however the window was closed.</summary>
    protected override void OnHide()
    {
        (SkyGradients.Preview, SkyGradients.ForceVariant) = (float.NaN, -1);
        (dragTick, scrubbing, wheelGoal) = (-1, false, float.NaN);
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    protected override void OnFrame()
    {
        if (W == null || ReleaseMode.On)
        {
            Close();
            return;
        }
        Pointer();
        HorizonWheel();
        StripWheel();
        if (World.Biome != biomeSeen)
        {
            BuildTabs();
            (biomeSeen, horizonSeen, changed) = (World.Biome, SkyGradients.Horizon, true);
        }
        if (changed) Changed();
        Marks();
        HorizonLine();
    }

    /// <summary>Paints a change and saves it; while the mouse button is held, saving waits until it is released.</summary>
    void Changed()
    {
        changed = false;
        dirty = SkyGradients.Dirty;
        saveOwed = dirty && Mouse.Current is { Left.Held: true };
        if (dirty && !saveOwed) dirty = !SkyGradients.Save();
        Repaint();
    }

    /// <summary>Selects a state for editing, and stops the game at its hour.</summary>
    public void Select(int k)
    {
        sel = Math.Clamp(k, 0, LAST);
        Clock(States[sel].At);
        changed = true;
    }

    /// <summary>Shows the sky in one mood, BLUE, ACID or RED of SkyGradients, and lets its palettes be edited.</summary>
    public void Palette(int k)
    {
        pal = SkyGradients.ForceVariant = Math.Clamp(k, 0, SkyGradients.PALS - 1);
        changed = true;
    }

    /// <summary>Gives the biome other palettes: 0 for its own, from 1 on those that are offered for it.</summary>
    public void UseTab(int k)
    {
        SkyGradients.Tab = k;
        changed = true;
    }

    /// <summary>Stops the game at an hour of the sky: 0 to 1 is the day, 1 to 2 the night.</summary>
    public static void Clock(float p)
    {
        if (W is not { } world) return;
        Halt.Paused = true;
        world.SkyClock(p);
    }

    public void ToggleScenery()
    {
        World.HideScenery = !World.HideScenery;
        changed = true;
    }

    public void ToggleParallax()
    {
        World.HideParallax = !World.HideParallax;
        changed = true;
    }

    /// <summary>Gives the selected state its built-in time and colours again.</summary>
    public void ResetState()
    {
        States[sel].Reset();
        SkyGradients.Order();
        Select(sel);
    }

    /// <summary>Drops all edits since the palettes were last saved, in every biome.</summary>
    public void Revert()
    {
        SkyGradients.Revert();
        Select(sel);
    }

    public void Save()
    {
        saveOwed = false;
        SkyGradients.Save();
        changed = true;
    }
}
