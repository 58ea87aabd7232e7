namespace Tarnwel;

/// <summary>
/// Finds the thing under a point of the world: the smallest picture that covers it, or else the nearest thing within reach.
/// </summary>
public struct PointPick(Vector2 at, float reach)
{
    /// <summary>A thing is looked for so high above its foot.</summary>
    const float BODY = 12;

    float area = float.PositiveInfinity, near = reach;

    public Entity Found { get; private set; }

    public void Weigh(Entity thing)
    {
        if (!thing.Lives() || !thing.Enabled || !thing.Object.ActiveInTree) return;
        if (thing.Spr.Lives() && thing.Spr.Enabled && thing.Spr.Sprite.Lives() && thing.Spr.Bounds is var box && Covers(box))
        {
            if (box.W * box.H >= area) return;
            (Found, area) = (thing, box.W * box.H);
            return;
        }
        float away = Vector2.Distance(new(thing.X, thing.Pos.Y + BODY), at);
        if (!float.IsInfinity(area) || away >= near) return;
        (Found, near) = (thing, away);
    }

    readonly bool Covers(Rect box) => at.X >= box.X && at.X <= box.Right && at.Y >= box.Y && at.Y <= box.Top;
}
