using static Tarnwel.SettingsMenu;

namespace Tarnwel;

/// <summary>
/// The settings window's page on which effects are tuned: at the left all effects, then the numbers of the chosen one, and at
/// the right a film in which it plays again and again. A turned knob changes the game's own effect at once.
/// </summary>
public sealed partial class EffectForge
{
    /// <summary>Widths of the columns with the effects and with the knobs, and the gap after each.</summary>
    const float LIST_W = 192, KNOB_W = 330, GAP = 12;

    static readonly Vector2 TOP_LEFT = new(0, 1), TOP_RIGHT = new(1, 1);

    /// <summary>Colour behind the list and around the film.</summary>
    static readonly Color FRAME = new(0.1f, 0.11f, 0.16f);

    readonly SettingsMenu menu;
    readonly Canvas canvas;
    readonly UiObject host;

    /// <summary>The chosen effect's index in FxKit.Items.</summary>
    int pick;

    /// <summary>Whether the page is shown.</summary>
    bool on;

    /// <summary>Whether some turned knobs haven't been written to the file yet.</summary>
    bool dirty;

    public EffectForge(SettingsMenu menu, UiObject main)
    {
        (this.menu, canvas) = (menu, main.Canvas);
        host = Panel(main, "effects", CLEAR);
        Fill(host, Vector2.Zero, Vector2.One, new(20, 16), new(-20, -78));
        BuildList();
        BuildKnobs();
        BuildFilm();
        host.Active = false;
    }

    FxKit.Item Cur => pick >= 0 && pick < FxKit.Items.Count ? FxKit.Items[pick] : null;

    public void Show(bool value)
    {
        (on, host.Active, Fx.Preview) = (value, value, value);
        if (value)
        {
            MakeStage();
            Reload();
        }
        else
        {
            Stop();
            Fx.Speed = 1;
            Flush();
        }
        if (eye.Lives()) eye.Enabled = value;
    }

    /// <summary>
    /// Writes turned knobs to the file. Returns false if the disk doesn't take them; the next call then tries again.
    /// </summary>
    public bool Flush()
    {
        if (dirty) dirty = !Fx.Save();
        return !dirty;
    }

    /// <summary>Shows the effects as they are now.</summary>
    public void Reload()
    {
        if (!on) return;
        FillList();
        FillKnobs();
        Paint();
        Play();
    }

    /// <summary>Frees the stage and its picture, and writes turned knobs to the file.</summary>
    public void Drop()
    {
        Stop();
        Flush();
        if (on) (Fx.Preview, Fx.Speed) = (false, 1);
        if (eye.Lives()) eye.Target = null;
        if (film.Lives()) film.DiscardNow();
        if (stage.Lives()) stage.Discard();
        (on, film, stage, eye) = (false, null, null, null);
    }

    void Pick(int i)
    {
        pick = i;
        FxKit.Quench();
        Reload();
    }
}
