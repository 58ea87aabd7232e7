namespace Tarnwel;

// Finds out where a thing is, and how large.
public static partial class Inspector
{
    /// <summary>Pixels: width and height of the titan's box, whatever his pose.</summary>
    const float TITAN_W = 120, TITAN_H = 161;

    /// <summary>Opacity below which a picture doesn't count.</summary>
    const float FAINT = 0.05f;

    [Lasting(Because.SCRATCH)] static readonly List<SpriteRenderer> parts = [];

    /// <summary>Returns the box around a thing's main picture, or around all of them without a main one; false if none shows.</summary>
    public static bool Bounds(Component c, out Rect box)
    {
        box = default;
        switch (c.Alive())
        {
            case null: return false;
            case TreeCore tree: return tree.InspectTreeBounds(out box);
            case TreeDome dome: return dome.Tree.Lives() && dome.Tree.InspectDomeBounds(out box);
            case TitanShaft shaft: return shaft.Hatch.Lives() && AroundParts(shaft.Hatch, out box);
            case TitanField titan:
                box = new(titan.X - TITAN_W / 2, 0, TITAN_W, TITAN_H);
                return titan.BodyAlive;
            // A robot is put together from many pictures, so it is left to AroundParts.
            case Entity thing and not Robot when thing.Spr.Lives() && thing.Spr.Enabled && thing.Spr.Sprite.Lives():
                box = thing.Spr.Bounds;
                return true;
            default: return AroundParts(c, out box);
        }
    }

    /// <summary>
    /// Returns the box around all pictures of a thing. Their empty margins don't count: a robot's frames are twice as wide as the
    /// robot, and would cover its neighbours.
    /// </summary>
    static bool AroundParts(Component c, out Rect box)
    {
        parts.Clear();
        c.Object.GetAll(parts);
        Vector2 low = new(float.PositiveInfinity), high = new(float.NegativeInfinity);
        foreach (var part in parts)
            if (part.Color.A >= FAINT && Tex.InkRect(part) is { } ink)
                (low, high) = (Vector2.Min(low, ink.Min), Vector2.Max(high, ink.Max));
        parts.Clear();
        bool any = low.X <= high.X;
        box = any ? Rect.Between(low.X, low.Y, high.X, high.Y) : default;
        return any;
    }

    /// <summary>World x of a thing; 0 if it is gone.</summary>
    static float At(Component c) => c.Alive() switch
    {
        Entity thing => thing.X,
        TreeCore tree => tree.X,
        TitanShaft shaft => shaft.X,
        TitanField titan => titan.X,
        { } other => other.Object.Position.X,
        null => 0,
    };
}
