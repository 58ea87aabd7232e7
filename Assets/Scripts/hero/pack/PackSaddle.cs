namespace Tarnwel;

/// <summary>
/// Where a backpack sits in each drawing of its carrier. Its owner may be drawn by several pictures in turn; the one that
/// came into view last carries it. Runs after everything that moves and poses bodies.
/// </summary>
[RunOrder(30000)]
public sealed partial class PackSaddle : Component
{
    /// <summary>How a backpack sits on its carrier's picture. It has nothing to do with the players' seats.</summary>
    /// <param name="At">Place of the backpack, relative to the picture that carries it.</param>
    /// <param name="Face">Direction in which the picture looks: −1 or 1.</param>
    /// <param name="Body">Pixels from the body's place at rest to that in the drawing which is shown: it bobs as it walks.</param>
    public readonly record struct Seat(Vector2 At, int Face, Vector2 Body);

    sealed class Carrier
    {
        /// <summary>A picture of the machine, which carries the backpack while it is shown.</summary>
        public SpriteRenderer R;
        public Destroyable Owner;

        /// <summary>Number of the frame in which the picture came into view.</summary>
        public int Since = -1;

        /// <summary>Whether the picture was in view when Find last looked.</summary>
        public bool Seen;
    }

    /// <summary>Frames in a row with two pictures at once after which the log is told.</summary>
    const int DOUBLE_TOLD = 30;

    [Party] static readonly List<Carrier> carriers = [];

    /// <summary>The walker to whom the backpack belongs.</summary>
    public Destroyable Owner;

    /// <summary>Called in every frame when everything has moved.</summary>
    public Action Late;

    /// <summary>Number of frames in a row in which two pictures have shown at once.</summary>
    int doubleFrames;

    protected override void OnLate() => Late?.Invoke();

    /// <summary>Lets a picture carry the owner's backpack while it is shown.</summary>
    public static void Register(SpriteRenderer body, Destroyable owner)
    {
        if (!body.Lives() || !owner.Lives()) return;
        foreach (var c in carriers)
        {
            if (c.R != body) continue;
            c.Owner = owner;
            return;
        }
        carriers.Add(new() { R = body, Owner = owner });
    }

    /// <summary>Returns the picture that carries the backpack now, or null.</summary>
    public SpriteRenderer Find()
    {
        carriers.RemoveAll(static c => !c.R.Lives() || !c.Owner.Lives());
        Carrier best = null;
        int shown = 0;
        foreach (var c in carriers)
        {
            if (c.Owner != Owner) continue;
            bool visible = Visible(c.R);
            if (visible && !c.Seen) c.Since = Time.Frame;
            c.Seen = visible;
            if (!visible) continue;
            shown++;
            if (best == null || c.Since >= best.Since) best = c;
        }
        doubleFrames = shown < 2 ? 0 : doubleFrames + 1;
        if (doubleFrames == DOUBLE_TOLD) TellDouble();
        return best?.R;
    }

    void TellDouble()
    {
        var seen = carriers.Where(c => c.Owner == Owner && c.Seen).Select(c => $"{c.R.Object.Name} ({c.R.Sprite.Name})");
        Log.Warn("Седло рюкзака: машина видна сразу несколькими рисунками — " + string.Join(", ", seen));
    }

    public static bool Visible(SpriteRenderer r) => r.Enabled && r.Sprite.Lives() && r.Object.ActiveInTree;

    /// <summary>Returns the sorting order of a backpack on a body.</summary>
    public static int OnBack(int bodyOrder) => bodyOrder + 3;

    /// <summary>Returns the sorting order just in front of a body that carries a backpack.</summary>
    public static int Front(int bodyOrder) => bodyOrder + 10;
}
