namespace Tarnwel;

// Finds places for new grains and parts, and chooses the grain that leaves next.
public sealed partial class PackSim
{
    /// <summary>Pixels by which a new grain or part may reach into the wall.</summary>
    const float WALL_SLACK = 0.06f;

    /// <summary>Pixels by which a new grain or part may reach into others.</summary>
    const float OVERLAP = 0.05f;

    /// <summary>Minimum pixels from the middle of a new grain to that of another, and to the edge of a part.</summary>
    const float APART = GRAIN - OVERLAP, BESIDE = HALF - OVERLAP;

    /// <summary>
    /// Pixels from middle to middle, sideways or up, beyond which two grains can't touch, however they are turned: a
    /// grain's diagonal.
    /// </summary>
    const float REACH = 2.84f;

    /// <summary>
    /// Pixels by which a grain counts as higher for each pixel that it lies to a side of the nozzle, so it leaves a little later.
    /// </summary>
    const float TO_NOZZLE = 0.02f;

    /// <summary>Place inside the throat at which a gram appears.</summary>
    public Vector2 SlotAt => new(ThroatX, H + HALF + 0.03f);

    /// <summary>Whether there is room for a new gram; "at" gets its place.</summary>
    public bool Slot(out Vector2 at)
    {
        at = SlotAt;
        return IsFree(at);
    }

    /// <summary>Whether a new grain has room with its middle at p.</summary>
    public bool IsFree(Vector2 p)
    {
        if (!OffWalls(p)) return false;
        foreach (var g in Grains)
        {
            float dx = Math.Abs(g.P.X - p.X), dy = Math.Abs(g.P.Y - p.Y);
            if (dx > REACH || dy > REACH) continue;
            // Free means that grains may lie turned; else all are upright.
            if (Free ? Separation(g.P, g.A, p, 0) < -OVERLAP : dx < APART && dy < APART) return false;
        }
        // Parts are in the way only while they share the grams' layer.
        if (Separate) return true;
        foreach (var g in Parts)
            if (Math.Abs(g.P.X - p.X) < g.Half.X + BESIDE && Math.Abs(g.P.Y - p.Y) < g.Half.Y + BESIDE) return false;
        return true;
    }

    /// <summary>Whether none of the four corners of a grain with its middle at p reaches into the wall.</summary>
    bool OffWalls(Vector2 p)
    {
        for (int k = 0; k < 4; k++)
            if (Sdf(p.X + ((k & 1) == 0 ? -core : core), p.Y + (k < 2 ? -core : core)) + round > WALL_SLACK) return false;
        return true;
    }

    /// <summary>Drops a new grain; null if it doesn't fit there.</summary>
    public Grain Drop(Vector2 at)
    {
        if (!IsFree(at)) return null;
        // At random, up to 3 pixels per second to a side, and up to 1 radian per second of spin.
        var g = new Grain { P = at, Prev = at, V = new((dice.NextSingle() - 0.5f) * 6, 0) };
        if (Free) g.W = (dice.NextSingle() - 0.5f) * 2;
        (g.Id, g.Shade) = (nextId++, dice.NextSingle());
        Grains.Add(g);
        Stir();
        return g;
    }

    /// <summary>Drops up to n grains into free places, from the bottom, row by row; returns how many found one.</summary>
    public int Stack(int n)
    {
        int placed = 0;
        for (float y = HALF + 0.01f; placed < n && y <= H + HALF + 0.02f; y += GRAIN)
            for (float x = HALF; placed < n && x <= W - HALF + 0.01f; x += 0.5f)
                if (Drop(new(x, y)) != null) placed++;
        return placed;
    }

    /// <summary>Returns the grain to spend next, or null.</summary>
    public Grain Lowest()
    {
        Grain lowest = null;
        float least = float.MaxValue;
        foreach (var g in Grains)
        {
            float y = g.P.Y + TO_NOZZLE * Math.Abs(g.P.X - NozzleX);
            if (y < least) (lowest, least) = (g, y);
        }
        return lowest;
    }

    public void Remove(Grain g)
    {
        if (Grains.Remove(g)) Stir();
        Measure();
    }

    /// <summary>Removes all grains, but not the parts.</summary>
    public void Clear()
    {
        Grains.Clear();
        Squeezed = false;
        Stir();
    }

    /// <summary>Makes the grains move and sort themselves again after one has come or gone.</summary>
    void Stir()
    {
        unsorted = true;
        Wake();
    }

    /// <summary>Adds a part as high and as near the throat as it fits; null if it fits nowhere.</summary>
    public Grain AddPart(int kind, Vector2 size) => PartSpot(size / 2) is { } at ? Place(kind, at, size / 2) : null;

    /// <summary>Returns the place for a new part: as high and as near the throat as it fits; null if it fits nowhere.</summary>
    /// <param name="half">Half the part's width and height.</param>
    public Vector2? PartSpot(Vector2 half)
    {
        for (float y = H - half.Y; y >= half.Y - 0.01f; y -= 0.5f)
            for (float aside = 0; aside <= W / 2; aside += 0.5f)
            {
                if (PartFits(new(ThroatX + aside, y), half)) return new(ThroatX + aside, y);
                if (aside > 0 && PartFits(new(ThroatX - aside, y), half)) return new(ThroatX - aside, y);
            }
        return null;
    }

    Grain Place(int kind, Vector2 at, Vector2 half)
    {
        var part = new Grain { Part = kind, Half = half, P = at, Prev = at, Rest = at, Id = nextId++ };
        Parts.Add(part);
        Wake();
        return part;
    }

    bool PartFits(Vector2 p, Vector2 half)
    {
        // Eight points around the part; the ninth, its middle, doesn't matter.
        for (int k = 0; k < 9; k++)
        {
            float x = p.X + (half.X - 0.5f) * (k % 3 - 1), y = p.Y + (half.Y - 0.5f) * (k / 3 - 1);
            if (k != 4 && Sdf(x, y) + 0.5f > WALL_SLACK) return false;
        }
        if (!Separate)
            foreach (var g in Grains)
                if (Math.Abs(g.P.X - p.X) < half.X + BESIDE && Math.Abs(g.P.Y - p.Y) < half.Y + BESIDE) return false;
        foreach (var g in Parts)
        {
            float roomX = half.X + g.Half.X - OVERLAP, roomY = half.Y + g.Half.Y - OVERLAP;
            if (Math.Abs(g.P.X - p.X) < roomX && Math.Abs(g.P.Y - p.Y) < roomY) return false;
        }
        return true;
    }

    /// <summary>Removes a part; grams of energy go by Remove. Returns false if it wasn't there.</summary>
    public bool RemoveGrain(Grain part)
    {
        if (!Parts.Remove(part)) return false;
        Wake();
        return true;
    }

    /// <summary>Removes the last part of a kind that isn't on its way out; returns false if there is none.</summary>
    public bool RemovePart(int kind) => RemoveGrain(LastPart(kind));

    public Grain LastPart(int kind)
    {
        for (int i = Parts.Count - 1; i >= 0; i--)
            if (Parts[i].Part == kind && !Parts[i].Leaving) return Parts[i];
        return null;
    }

    public void ClearParts()
    {
        Parts.Clear();
        Wake();
    }

    /// <summary>Returns the distance between two turned grains; below 0, how deep they lie in each other.</summary>
    static float Separation(Vector2 pa, float aa, Vector2 pb, float ab)
    {
        Vector2 a = Maths.Direction(aa), b = Maths.Direction(ab), way = pb - pa;
        return Math.Max(Math.Max(Gap(a), Gap(new(-a.Y, a.X))), Math.Max(Gap(b), Gap(new(-b.Y, b.X))));

        float Gap(Vector2 axis) => Math.Abs(Dot(way, axis)) - Extent(a, axis) - Extent(b, axis);
        static float Extent(Vector2 side, Vector2 axis) => Math.Abs(Dot(side, axis)) + Math.Abs(Dot(new(-side.Y, side.X), axis));
    }
}
