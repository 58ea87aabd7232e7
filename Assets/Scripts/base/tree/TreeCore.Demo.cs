namespace Tarnwel;

// What launch keys, test stands and the inspector ask of the tree.
public partial class TreeCore
{
    /// <summary>
    /// Lets the tree and its dome grow a level at once. Does nothing before a planter is at work, and once the tree is free.
    /// </summary>
    public void Boost()
    {
        if (At is Stage.Ruined or Stage.Fixing or Stage.NeedPlanter or Stage.Open) return;
        Level = Math.Min(Level + 1, TOP_LEVEL);
        if (DomeLevel < 1)
        {
            Shards = false;
            Wear = 0;
        }
        DomeLevel = NextDomeLevel;
        Wither = thirstT = 0;
        GainedLevel();
        Show();
    }

    /// <summary>Shows a tree of this level under its dome, as it asks for water.</summary>
    public void Showcase(int level)
    {
        if (Plinth.Lives()) Plinth.Restore(Plinth.FixCost, fixedK: 1, want: 0, paying: 0, razed: false);
        Level = Math.Clamp(level, 0, TOP_LEVEL - 1);
        DomeLevel = Level + 1;
        Wear = grown = freeGrow = domeGrow = 0;
        Shards = false;
        gasFill = Level > 0 ? 1 : 0;
        Go(Stage.NeedWater);
        Show();
    }

    /// <summary>Shows a tree of this level and breaks its dome, so that a thief comes.</summary>
    public void StealShowcase(int level)
    {
        Showcase(level);
        Level = Math.Clamp(level, 0, TOP_LEVEL);
        DomeLevel = Math.Max(DomeLevel, 1);
        Show();
        Shatter();
    }

    /// <summary>Lets the tree be half withered.</summary>
    public void Parch()
    {
        if (Level > 0) thirstT = ThirstTime + WitherTime / 2;
    }

    /// <summary>Whether the inspector shows a dome: one that stands or is being built.</summary>
    public bool InspectHasDome => At == Stage.Building || DomeLevel > 0 && !Freed;

    /// <summary>Finds the box around the dome above the deck; false if there is no dome.</summary>
    public bool InspectDomeBounds(out Rect bounds)
    {
        bounds = default;
        if (!InspectHasDome || !Plinth.Lives()) return false;
        float high = DomeLevel > 0 ? DomeHeight : DOME_H[1];
        bounds = new(X - DOME_HALF, Plinth.Pos.Y + DeckY, 2 * DOME_HALF, high);
        return true;
    }

    /// <summary>Finds the box around the tree above the deck; false if nothing of it is seen.</summary>
    public bool InspectTreeBounds(out Rect bounds)
    {
        Rect? all = null;
        foreach (var layer in (ReadOnlySpan<SpriteRenderer>)[barkSr, leafSr])
        {
            if (!layer.Lives() || !layer.Enabled || !layer.Sprite.Lives()) continue;
            var b = layer.Bounds;
            all = all is { } a
                ? Rect.Between(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.Right, b.Right), Math.Max(a.Top, b.Top))
                : b;
        }
        bounds = all ?? default;
        if (all == null || !Plinth.Lives()) return all != null;
        float deck = Plinth.Pos.Y + DeckY;
        if (bounds.Y < deck) bounds = Rect.Between(bounds.X, deck, bounds.Right, bounds.Top);
        return bounds.H > 0;
    }
}
