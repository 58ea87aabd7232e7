namespace Tarnwel;

/// <summary>
/// Where a backpack sits on each frame of its carrier. Its owner may be drawn by several pictures in turn; the one that
/// came into view last carries it. Runs after everything that moves and poses bodies.
/// </summary>
[RunOrder(30000)]
public sealed partial class PackSaddle : Component
{
    /// <param name="At">From the place of the picture that carries.</param>
    /// <param name="Body">How far the body has moved in this frame.</param>
    public readonly record struct Seat(Vector2 At, int Face, Vector2 Body);

    sealed class Carrier
    {
        public SpriteRenderer R;
        public Destroyable Owner;

        /// <summary>The frame in which it came into view.</summary>
        public int Since = -1;
        public bool Seen;
    }

    const int DOUBLE_TOLD = 30;

    [Party] static readonly List<Carrier> carriers = [];

    /// <summary>Whose backpack it is.</summary>
    public Destroyable Owner;

    /// <summary>Runs when all have moved.</summary>
    public Action Late;

    /// <summary>For how many looks in a row two pictures have shown.</summary>
    int doubleFrames;

    protected override void OnLate() => Late?.Invoke();

    /// <summary>The picture carries the owner's backpack while it is shown.</summary>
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

    /// <summary>The picture that carries it now.</summary>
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

    /// <summary>The order just before a body that carries one.</summary>
    public static int Front(int bodyOrder) => bodyOrder + 10;
}
