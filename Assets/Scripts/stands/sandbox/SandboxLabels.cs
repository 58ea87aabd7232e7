namespace Tarnwel;

/// <summary>Names over the things on the test ground.</summary>
[NotSaved("панель разработчика")]
public sealed class SandboxLabels : Component
{
    /// <summary>Seconds between two searches for things to name.</summary>
    const float SWEEP = 0.25f;

    /// <summary>
    /// LIFT: pixels of the world from a thing's foot up to its name. BESIDE: pixels outside the screen up to which names still
    /// show.
    /// </summary>
    const float LIFT = 10, BESIDE = 80;
    const int FONT = 15, ORDER = 9;

    /// <summary>Maximum number of things that are named.</summary>
    const int MAX = 60;

    /// <summary>Pixels between two names that would overlap: upwards and sideways.</summary>
    const float LINE = 16, GAP = 4;

    static readonly Color INK = new(0.72f, 0.95f, 1, 0.9f), SHADOW = new(0, 0, 0, 0.8f);

    readonly List<Label> pool = [];

    /// <summary>The middle of the lower edge of each name in use, and half its width, in the canvas's own pixels.</summary>
    readonly List<(Vector2 At, float Half)> spots = [];
    readonly List<Entity> things = [];
    Sandbox box;
    Canvas canvas;
    float sweepT;

    /// <summary>Number of labels in the pool that show a name.</summary>
    int used;

    public void Init(Sandbox sandbox)
    {
        box = sandbox;
        canvas = Canvas.Make("labels", ORDER, Object);
        (canvas.Scaling, canvas.Match) = (CanvasScaling.WithScreen, 0.5f);
    }

    protected override void OnLate()
    {
        int shown = used;
        if (!box.Labels || !box.IsOpen)
        {
            things.Clear();
            sweepT = used = 0;
        }
        else if (Camera.Main is { } eye)
        {
            Sweep();
            used = 0;
            spots.Clear();
            foreach (var thing in things)
                if (thing.Lives() && SandboxKit.StandsAlone(thing)) Name(thing, eye);
        }
        for (int i = used; i < shown; i++) pool[i].Object.Active = false;
    }

    void Sweep()
    {
        sweepT -= Time.RealDelta;
        if (sweepT > 0) return;
        sweepT = SWEEP;
        things.Clear();
        box.Root.GetAll(things);
        if (things.Count > MAX) things.RemoveRange(MAX, things.Count - MAX);
    }

    void Name(Entity thing, Camera eye)
    {
        var at = eye.ToScreen(thing.Pos + new Vector2(0, LIFT));
        if (at.Z < 0 || at.X < -BESIDE || at.X > Display.Width + BESIDE) return;
        if (used == pool.Count) pool.Add(NewLabel());
        var label = pool[used++];
        label.Object.Active = true;
        label.Text = SandboxKit.LabelOf(thing);
        label.Box.Place = FreeSpot(at.AsVector2() / canvas.ScaleFactor, label.PreferredWidth / 2);
    }

    /// <summary>Finds room for a name. Where many things stand together, their names are stacked.</summary>
    Vector2 FreeSpot(Vector2 at, float half)
    {
        for (int i = 0; i < spots.Count; i++)
        {
            var (taken, other) = spots[i];
            // Sums are compared, as a difference would be rounded, and a name that was just moved could still seem to overlap.
            bool apart = at.Y >= taken.Y + LINE || taken.Y >= at.Y + LINE;
            if (apart || Math.Abs(taken.X - at.X) >= half + other + GAP) continue;
            at.Y = taken.Y + LINE;
            i = -1;
        }
        spots.Add((at, half));
        return at;
    }

    Label NewLabel()
    {
        var label = SettingsMenu.NewText((UiObject)canvas.Object, "", INK, TextAlign.BottomCenter);
        Fonts.Plain(label, FONT);
        SettingsMenu.At(label, Vector2.Zero, new(0.5f, 0), Vector2.Zero, new(180, 16));
        var shadow = label.Object.Add<Shadow>();
        (shadow.Color, shadow.Offset) = (SHADOW, new(1, -1));
        return label;
    }
}
