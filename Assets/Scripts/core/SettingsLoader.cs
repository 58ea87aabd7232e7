using System.Collections;

namespace Tarnwel;

/// <summary>Builds the settings editor, which takes a while, when somebody first asks for it.</summary>
public sealed class SettingsLoader(World w)
{
    /// <summary>Null until it is built.</summary>
    SettingsMenu menu;

    /// <summary>Covers the screen while the editor is being built.</summary>
    SceneObject menuVeil;

    public bool IsOpen => menu.Lives() && menu.IsOpen;

    /// <summary>The editor. It is built on the spot if there is none yet.</summary>
    public SettingsMenu Menu
    {
        get
        {
            if (menu.Lives()) return menu;
            long from = Time.Ticks;
            menu = new UiObject(nameof(SettingsMenu), w.Object).Add<SettingsMenu>();
            menu.Init();
            double took = FrameProf.MsSince(from);
            Log.Info($"Настройки построены за {took:0} мс");
            // The frame takes long, but isn't to be reported as a freeze.
            FreezeTrap.Own("конфигуратор строится", took);
            return menu;
        }
    }

    /// <summary>
    /// Calls act with the settings editor. If it isn't built yet, that happens first, behind a cover; other calls are ignored
    /// meanwhile.
    /// </summary>
    public void WithMenu(Action<SettingsMenu> act)
    {
        if (menu.Lives()) act(menu);
        else if (!menuVeil.Lives())
        {
            menuVeil = MenuVeil();
            w.StartRoutine(BuildMenuNext(act));
        }
    }

    IEnumerator BuildMenuNext(Action<SettingsMenu> act)
    {
        yield return null;
        // Reading the property builds the editor.
        try { _ = Menu; }
        finally
        {
            menuVeil.Discard();
            menuVeil = null;
        }
        act(menu);
    }

    static SceneObject MenuVeil()
    {
        const int ORDER = 20;
        var canvas = Canvas.Make("MenuVeil", ORDER);
        canvas.Scaling = CanvasScaling.WithScreen;
        Bar(canvas.Object, Vector2.Zero, Vector2.One, Vector2.Zero, new(0.06f, 0.067f, 0.09f, 0.97f));
        // A picture of a loading bar in the middle; its bright part doesn't grow.
        var middle = new Vector2(0.5f, 0.5f);
        Bar(canvas.Object, middle, middle, new(240, 4), new(0.15f, 0.18f, 0.22f));
        Bar(canvas.Object, middle, middle, new(96, 4), new(0.45f, 0.95f, 1)).Place = new(-72, 0);
        return canvas.Object;
    }

    static UiObject Bar(SceneObject parent, Vector2 min, Vector2 max, Vector2 size, Color color)
    {
        var bar = new UiObject("bar", parent) { AnchorMin = min, AnchorMax = max, Size = size };
        bar.Add<Image>().Color = color;
        return bar;
    }
}
