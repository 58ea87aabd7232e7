using static Tarnwel.ForgeUi;

namespace Tarnwel;

// What shows sizes: a plate with the size of a canvas that is being pulled larger, a man, and a line in the world at the height
// up to which things are in view even when two players share the screen.
public sealed partial class BackdropForge
{
    /// <summary>Sorting order of the man and of the line.</summary>
    const int ORDER_MEASURE = 32001;

    /// <summary>Depth at which the man and the line are drawn.</summary>
    const float MEASURE_Z = -5;

    static readonly Color SAFE_LINE = new(1, 0.4f, 0.4f, 0.8f);

    /// <summary>The plate over a canvas that is being enlarged, with its sizes and the buttons to apply and to cancel.</summary>
    UiObject padPlate;
    Label padText;

    /// <summary>The new size that the plate's text shows.</summary>
    (int W, int H) padShown;

    /// <summary>Whether the man and the line are shown.</summary>
    bool measure;

    /// <summary>The line in the world, and the man.</summary>
    SpriteRenderer safe, human;

    void BuildPadPlate()
    {
        padPlate = Glass(root, "pad", new(300, 48), r: 8);
        SettingsMenu.At(padPlate, Vector2.Zero, new(0.5f, 0), Vector2.Zero, new(300, 48));
        GlyphAt(padPlate, G_SCALING, 22, -24, 15, DIM);
        padText = Line(padPlate, "0", new(40, -10), 170, 28, 13, INK);
        GlyphButton(padPlate, G_CHECK, new(212, -10), new(38, 28), () => Scene.ApplyPad(), primary: true);
        GlyphButton(padPlate, G_X, new(256, -10), new(34, 28), () => Scene.CancelPad());
        padPlate.Active = false;
    }

    void PlacePadPlate(Camera cam)
    {
        bool pending = Scene.PadPending(out _, out var was, out var will, out Vector2 top);
        if (padPlate.Active != pending) (padPlate.Active, padShown) = (pending, default);
        if (!pending) return;
        if (will != padShown)
        {
            padShown = will;
            padText.Text = $"<color=#8A91A8>{was.W} × {was.H}  →  </color><b>{will.W} × {will.H}</b>";
        }
        const float EDGE = 4, ABOVE = 14;
        var at = cam.ToScreen(top) / Math.Max(canvas.ScaleFactor, 0.01f);
        float half = padPlate.Size.X / 2 + EDGE;
        padPlate.Place = new(Math.Clamp(at.X, half, Math.Max(half, ScreenSize.X - half)),
            Math.Clamp(at.Y + ABOVE, EDGE, Math.Max(EDGE, ScreenSize.Y - padPlate.Size.Y - EDGE)));
    }

    void BuildMeasure()
    {
        var unlit = World.UnlitMaterial;
        var white = Sprite.Whole(Texture.White, new(0.5f), Texture.White.Width);
        safe = Object.AddSprite("safe", unlit, ORDER_MEASURE, white, shown: false);
        safe.Color = SAFE_LINE;
        human = Object.AddSprite("human", unlit, ORDER_MEASURE, shown: false);
        human.Sprite = GlassPaint.Helmet("astro_idle", Seat.First.Glass) is [var standing, ..] ? standing : null;
    }

    void PlaceMeasure(Camera cam, Mouse mouse)
    {
        safe.Enabled = human.Enabled = measure;
        if (!measure) return;
        float eye = cam.Object.Position.X, pixel = 2 * cam.HalfHeight / Math.Max(1, Display.Height);
        safe.Object.Position = new(eye, World.SafeZoneTop);
        safe.Object.Scale = new(2 * cam.HalfWidth, Math.Max(1, 2 * pixel));
        human.Object.Position = new(mouse == null ? eye : Maths.Round(cam.ToWorld(mouse.Position).X), 0);
        safe.Object.Z = human.Object.Z = MEASURE_Z;
    }
}
