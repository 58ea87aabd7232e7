namespace Tarnwel;

public sealed partial class ForgeScene
{
    /// <summary>Props lie in front of all backdrops.</summary>
    const int PROP_FIRST = 1000;

    /// <summary>The foremost piece that has ink at a point. Nothing is found below the ground.</summary>
    public Obj Hit(Vector2 p)
    {
        Obj best = null;
        int bestKey = 0;
        if (!(p.Y >= 0)) return null;
        foreach (var o in objs)
        {
            int key = (o.It.prop ? PROP_FIRST : 0) + o.It.order;
            if ((best == null || key >= bestKey) && o.Pictured && o.Bounds.Covers(p) && Inked(o, p)) (best, bestKey) = (o, key);
        }
        return best;
    }

    /// <summary>A selected piece whose frame holds the point, clear or not.</summary>
    public Obj HitSelected(Vector2 p) => p.Y >= 0 ? sel.FindLast(o => o.Pictured && o.Bounds.Covers(p)) : null;

    bool Inked(Obj o, Vector2 p)
    {
        var box = o.Bounds;
        int u = Maths.FloorInt(p.X - box.X), v = Maths.FloorInt(p.Y - box.Y), width = Maths.RoundInt(o.Body.Sprite.Rect.W);
        return art.Solid(o.It.sheet, 0, o.It.flip ? width - 1 - u : u, v);
    }

}
